/** An imported picture is a data address (`loader` in angular.json). */
declare module '*.png' {
  const address: string;
  export default address;
}
