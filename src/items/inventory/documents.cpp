// What somebody wrote down. The first reading teaches something.
#include "core/game_manager.h"
#include "core/string_data.h"
#include "engine/drawing/camera.h"
#include "engine/widgets/widgets.h"
#include "items/inventory/inventory.h"
#include "items/item.h"
#include "items/item_data.h"
#include "ui/audio/at_camera.h"
#include "ui/ui_manager.h"

namespace {
// Opens the selected document in its popup and pays out its stored experience once.
constexpr float rustling = 1.5f;   // louder than other sounds of the screen
}

void Inventory::OpenDocumentUI() {
    const Shared<Item> document = Selected();
    if (!document) return;
    const ItemData& data = *document->MyItemData;
    // The exchange leaves 0 behind as it hands the experience over: a document holding 50 passes
    // 50 at the first reading and 0 at the next.
    UIManager::instance->OpenDocument(data.Document_Title, data.Document_Content, std::exchange(document->Document_StoredEXP, 0.f));
    document->AlreadyRead = true;
    Renew();
    // Runs at each reading, not just the first, and after the document has been marked as read.
    data.On_Read_Event.invoke();
}

void UIManager::OpenDocument(Ref<StringData> Title, Ref<StringData> Content, float EXP) {
    DocumentPopUp->setOn(true);
    Document_Title->setText(Title->Give_Me_Translation());
    Document_Content->setText(Content->Give_Me_Translation());
    Document_EXP->object().setOn(false);
    const SoundManager& sounds = *SoundManager::instance;
    // With nothing left to learn, a trinket sound is played and the gain below is skipped.
    if (EXP <= 0) return SoundManager::instance->PlayThis_Random(sounds.EquipSounds_Trinket, cameraPlace(), rustling);
    SoundManager::instance->PlayThis(sounds.NewDocument, cameraPlace(), rustling);
    GameManager::instance->Gain_EXP(EXP);
}
