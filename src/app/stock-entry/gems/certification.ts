import { Component, inject, Input } from '@angular/core';
import { IonRadio } from '@ionic/angular/ion-radio';
import { IonRadioGroup } from '@ionic/angular/ion-radio-group';
import { GemsApiServiceProvider } from '../../api/gems/gems-api-service';
import { TextPipe } from '../../core/texts';
import { Icon } from '../../ui/icon';
import { EntryFields } from '../fields/entry-fields';
import { removeRow } from '../rows/rows';
import { certificateRow, type Certificate } from './certificates';
import type { PacketDraft } from './packet-draft';
import { certificationFields } from './packet-fields';

/** The grades of a packet: its own, or those of its certificates. */
@Component({
  selector: 'entry-rows',
  templateUrl: './certification.html',
  imports: [EntryFields, Icon, IonRadio, IonRadioGroup, TextPipe],
})
export class Certification {
  @Input({ required: true }) draft!: PacketDraft;

  protected readonly fields = certificationFields(inject(GemsApiServiceProvider));

  protected addMoreCertificate(): void {
    this.draft.item_CertificateArray.push(certificateRow());
  }

  /** Removes a certificate. The server keeps what is posted, and needs no word of what is not. */
  protected remoreCertificate(row: Certificate): void {
    removeRow(this.draft.item_CertificateArray, row);
  }
}
