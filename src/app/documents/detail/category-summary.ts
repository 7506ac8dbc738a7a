/*
 * Draws a CategoryTable as it is handed over, without calculating anything. Heading and column
 * titles are translated; category names and figures are shown as they come.
 */
import { Component, Input } from '@angular/core';
import { TextPipe } from '../../core/texts';
import type { CategoryTable } from './category-table';

/** What a document holds of each category. */
@Component({
  selector: 'category-summary',
  template: `
    <h3>{{ table.heading | text }}</h3>
    <table>
      <tr>
        <th>{{ 'Category Name' | text }}</th>
        @for (column of table.columns; track column) {
          <th>{{ column | text }}</th>
        }
      </tr>
      @for (row of table.rows; track row) {
        <tr>
          <td>{{ row.name }}</td>
          @for (figure of row.figures; track $index) {
            <td>{{ figure }}</td>
          }
        </tr>
      }
      @if (table.total) {
        <tr class="total">
          <td>{{ 'Total' | text }}</td>
          @for (figure of table.total; track $index) {
            <td>{{ figure }}</td>
          }
        </tr>
      }
    </table>
  `,
  imports: [TextPipe],
})
export class CategorySummary {
  /**
   * The figures of a row, and of the total, must follow the order of columns, because cells are
   * matched by position alone. Without total, the last row is left out.
   */
  @Input({ required: true }) table!: CategoryTable;
}
