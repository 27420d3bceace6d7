/*
 * Lets a sign explain itself when it is activated, unless its name is among SignsRead, and leads
 * from the sign to the inventory. Explain waits until the shared words are free before it notes
 * the name and shows them.
 */
#include "ui/hud/warning_sign.h"

#include "core/saves/so_far.h"
#include "core/string_data.h"
#include "engine/core/lists.h"
#include "engine/widgets/label.h"
#include "ui/ui_manager.h"

namespace {
constexpr double between_looks = 0.5;
}

void WarningSign::onActivate() {
    if (!contains(soFar().SignsRead, object().name())) Explain();
}

void WarningSign::OpenBag() {
    UIManager& ui = *UIManager::instance;
    ui.OpenMenu();   // it refuses while a journey begins
    if (ui.Menu->isOn()) ui.Open_Player_Inventory();
}

Routine WarningSign::Explain() {
    co_await until([this] { return !SignWords->isOn(); }, realSeconds(between_looks));
    soFar().SignsRead.push_back(object().name());
    SignWords->findBelow("Text")->get<Label>()->setText(Meaning->Give_Me_Translation());
    SignWords->setOn(true);
}
