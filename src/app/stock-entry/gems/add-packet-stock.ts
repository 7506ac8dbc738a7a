/*
 * Fits the shared stock form to packets of gems by giving it a draft, fields, images and requests.
 * The base class runs the steps, the loading and the saving, and calls back into what is set here.
 * One draft serves the form, the scan and the save, so a scanned code is part of the next post.
 */
import { Component, inject } from '@angular/core';
import { GemsApiServiceProvider } from '../../api/gems/gems-api-service';
import { Dialogs, TOAST } from '../../core/messages/dialogs';
import { BarcodeService } from '../../core/scanner/barcode-service';
import { leaveField } from '../../ui/fields/leave-field';
import { EntryForm, entryFormParts } from '../entry-form';
import type { EntryRequests } from '../entry-kind';
import { StockImages } from '../images/stock-images';
import { Certification } from './certification';
import { PacketDraft, type PacketValues, type StoredPacket } from './packet-draft';
import { PACKET_ENTRY, packetFields } from './packet-fields';

@Component({
  selector: 'stock-form-page',
  templateUrl: '../entry-form.html',
  imports: [Certification, entryFormParts],
  host: { 'data-twin': 'AddPacketStockPage' },
})
export class AddPacketStockPage extends EntryForm<PacketValues, StoredPacket> {
  /**
   * Stands first because field initialisers run in order, and the fields, images and requests
   * below read it while the page is made.
   */
  private readonly api = inject(GemsApiServiceProvider);
  private readonly dialogs = inject(Dialogs);
  private readonly scanner = inject(BarcodeService);

  protected readonly draft = new PacketDraft();
  protected readonly fields = packetFields(this.api);
  protected readonly images = new StockImages(this.api);
  protected readonly requests: EntryRequests<StoredPacket> = {
    stored: this.api.getStockDataByIdForUpdate,
    // The certificates are picked when the save is sent, not when the page is made, so they follow
    // the choice of certification at that moment.
    save: record => this.api.uploadProduct(record, this.draft.postedCertificates),
  };

  /** Reads the QR code of a certificate. */
  protected override readonly scan?: () => Promise<void> = async () => {
    leaveField();
    const code = await this.scanner.openBarcodeScanner();
    if (code) {
      this.draft.takeCode(code.text);
      const look = { position: 'middle', cssClass: TOAST.done } as const;
      await this.dialogs.toast('Added successfully.', look);
    }
  };

  constructor() {
    super(PACKET_ENTRY);
  }
}
