#include "engine/core/not_built.h"
#include "items/inventory/inventory.h"

void Inventory::Use() { notBuilt("Inventory::Use"); }
void Inventory::EditName() { notBuilt("Inventory::EditName"); }
void Inventory::OnNameEditDone() { notBuilt("Inventory::OnNameEditDone"); }
void Inventory::Confirm_ChangeName() { notBuilt("Inventory::Confirm_ChangeName"); }
void Inventory::NameEditCancel() { notBuilt("Inventory::NameEditCancel"); }
void Inventory::Identify() { notBuilt("Inventory::Identify"); }
void Inventory::TransferToCurrentCompanion() { notBuilt("Inventory::TransferToCurrentCompanion"); }
void Inventory::TransferToPlayer() { notBuilt("Inventory::TransferToPlayer"); }
void Inventory::TransferToSafe() { notBuilt("Inventory::TransferToSafe"); }
void Inventory::OpenTransferNumGetter(Ref<Unit> Target) { notBuilt("Inventory::OpenTransferNumGetter"); }
void Inventory::On_TransferNum_Change() { notBuilt("Inventory::On_TransferNum_Change"); }
void Inventory::OnYesTransfer() { notBuilt("Inventory::OnYesTransfer"); }
void Inventory::Destroy() { notBuilt("Inventory::Destroy"); }
void Inventory::Yes_Destroy(bool Inform) { notBuilt("Inventory::Yes_Destroy"); }
void Inventory::No_NVM() { notBuilt("Inventory::No_NVM"); }
void Inventory::Destroy_Real() { notBuilt("Inventory::Destroy_Real"); }
void Inventory::Yes_Destroy2() { notBuilt("Inventory::Yes_Destroy2"); }
void Inventory::Destroy_Hold() { notBuilt("Inventory::Destroy_Hold"); }
void Inventory::Destroy_Up() { notBuilt("Inventory::Destroy_Up"); }
Routine Inventory::DestroyHoldLoop() { notBuilt("Inventory::DestroyHoldLoop"); co_return; }
void Inventory::Show_NewDestroyOption() { notBuilt("Inventory::Show_NewDestroyOption"); }
void Inventory::Yes_Destroy_ALL() { notBuilt("Inventory::Yes_Destroy_ALL"); }
void Inventory::DisassembleThisItme(Shared<Item> Target, bool Inform) { notBuilt("Inventory::DisassembleThisItme"); }
