// The quest log: six tabs of quests, and what the chosen one asks for.
#include "ui/dialogue/quest_log.h"

#include "combat/orvik_color_packer.h"
#include "core/game_manager.h"
#include "core/string_data.h"
#include "core/translator.h"
#include "engine/core/object.h"
#include "engine/widgets/widgets.h"
#include "ui/audio/at_camera.h"
#include "ui/color_manager.h"
#include "ui/list_helpers.h"
#include "ui/ui_manager.h"
#include "world/quests/quest.h"
#include "world/quests/quest_manager.h"

#include <algorithm>

namespace {

constexpr Color cyan{0, 1, 1};

bool isOpen(const Quest& quest) { return !quest.Completed && !quest.Failed; }
bool isOver(QuestSortType tab) { return tab == QuestSortType::Completed || tab == QuestSortType::Failed; }

// A converted quest appears under no tab, not even the finished ones. Main and Side hold open
// quests only, while Tracking goes by its flag alone.
bool belongsTo(const Quest& quest, QuestSortType tab) {
    if (quest.Converted) return false;
    switch (tab) {
        case QuestSortType::All: return isOpen(quest);
        case QuestSortType::Tracking: return quest.Tracking;
        case QuestSortType::Main: return quest.Main && isOpen(quest);
        case QuestSortType::Side: return quest.Side && isOpen(quest);
        case QuestSortType::Completed: return quest.Completed;
        case QuestSortType::Failed: return quest.Failed;
    }
    return false;
}

// Which tab was lit before isn't known here, so all are dimmed first. The type has to be set
// before Activate(), which filters by it.
void openTab(QuestList& log, QuestSortType tab, Picture& image) {
    for (Ref<Picture> one : log.ALL_SortButtonImages) one->color = ColorManager::instance->ButtonNormalColor;
    image.color = ColorManager::instance->SortButtonSelectColor;
    log.Current_Index = 0;
    log.Current_Quest_SortType = log.Directed_ST = tab;
    log.Activate();
}

// What lies at the end of it, beside what every quest pays.
std::string announced(ExtraRewardType reward) {
    const Translator& words = *Translator::instance;
    const ColorManager& colors = *ColorManager::instance;
    const auto item = [&](Ref<StringData> rarity, Color color) {
        return ", " + coloured(rarity->Give_Me_Translation() + " " + words.Item->Give_Me_Translation(), color);
    };
    switch (reward) {
        case ExtraRewardType::None: break;
        case ExtraRewardType::Normal: return ", ";
        case ExtraRewardType::Rare: return item(words.Rare, colors.Rare_Color);
        case ExtraRewardType::Epic: return item(words.Epic, colors.Epic_Color);
        case ExtraRewardType::Unique: return item(words.Unique, colors.Unique_Color);
        case ExtraRewardType::Legendary: return item(words.Legendary, colors.Legendary_Color);
    }
    // Reached when there is no extra reward: the details then end without one.
    return "";
}

// Empties the list for Activate(). Everything that refers to a row is dropped together with the
// rows, or the next selection would try to dim one that is already destroyed.
void clearRows(QuestList& log) {
    for (Ref<Object> row : log.Add_Quests_Here->children()) {
        row->setOn(false);   // it goes at the end of the frame, and must not be laid out until then
        row->destroy();
    }
    log.SVO->Objects_To_Opt.clear();
    log.Quest_Displayers_To_Use.clear();
    log.Currently_Selected_QD = nullptr;
    log.Current_Focused_Quest = nullptr;
}

void addRow(QuestList& log, Ref<Quest> quest) {
    // The copy goes under the object whose children clearRows() destroys. The template itself must
    // therefore stay somewhere else.
    const Ref<QuestDisplayer> row = copy(log.Origin_QuestDisplayer_GameObject, {.parent = log.Add_Quests_Here})->get<QuestDisplayer>();
    // Taken before the row is added, so it equals the row's place in Quest_Displayers_To_Use: 0
    // for the first, 1 for the second. Stepping up and down relies on that.
    row->MyIndex = static_cast<int>(log.Quest_Displayers_To_Use.size());
    row->Inserted_Quest = quest;
    log.SVO->Objects_To_Opt.push_back(row->Name_Text);
    log.Quest_Displayers_To_Use.push_back(row);
}

void light(QuestDisplayer& row, bool on, Color letters) {
    row.Plate->setOn(on);
    row.Name_Text->color = letters;
}

}  // namespace

// --- the rows

void QuestDisplayer::OnClick() {
    UIManager::instance->QL->SelectThisQD(this);
    SoundManager::instance->PlayButtonSound();
}

void QuestDisplayer::Display() {
    Name_Text->setText((Inserted_Quest->Tracking ? "◈ " : "") + Inserted_Quest->Quest_Name->Give_Me_Translation());
    object().setLocalScale({1, 1, 1});
}

// Builds the whole list anew for the current tab and chooses a row. Besides opening the log, it
// serves as the refresh after a change of tab or of tracking, so nothing of the old rows may be
// kept across a call.
void QuestList::Activate() {
    object().setOn(true);
    // This is a copy, so the filter below takes nothing away from the game's own list.
    Quest_List_To_Display = GameManager::instance->Enabled_Quests;
    std::erase_if(Quest_List_To_Display, [this](Ref<Quest> quest) { return !belongsTo(*quest, Current_Quest_SortType); });
    NoQuestsHere->setOn(Quest_List_To_Display.empty());
    WhereToLook->setOn(!isOver(Current_Quest_SortType));
    clearRows(*this);
    for (Ref<Quest> quest : Quest_List_To_Display) addRow(*this, quest);
    // Nothing is chosen yet, since clearRows() has just forgotten the selection; this only writes
    // the names.
    Update_Displayers();
    // Comes after the loop, when Objects_To_Opt holds the names of all new rows.
    SVO->Initialize();

    Current_Index = 0;
    const auto tracked = std::ranges::find(Quest_List_To_Display, GameManager::instance->CurrentlyTrackingQuest);
    // Without a row nothing would overwrite the details of the quest shown last, so they are
    // blanked here.
    if (Quest_Displayers_To_Use.empty()) {
        DD_Quest_Name->setText("");
        DD_Quest_Detail->setText("");
    } else {
        // Rows stand in the order of the quests, so a place in one list is valid in the other. If
        // the tracked quest is third, row 2 is chosen; if this tab doesn't have it, row 0.
        const auto first = tracked == Quest_List_To_Display.end() ? 0 : tracked - Quest_List_To_Display.begin();
        SelectThisQD(Quest_Displayers_To_Use[static_cast<std::size_t>(first)]);
    }
    // Needed for an empty tab, where no selection has brought the buttons up to date.
    Button_Check();
}

void QuestList::Update_Displayers() {
    for (Ref<QuestDisplayer> row : Quest_Displayers_To_Use) row->Display();
    // Choosing the same row again writes its details anew as well.
    if (Currently_Selected_QD) SelectThisQD(Currently_Selected_QD);
}

// Every way of choosing a row ends here: a tap, the two arrows and the rebuilding of the list. The
// old row is dimmed first, so that choosing the same one twice leaves it lit. Quest and index must
// be set before Button_Check(), which reads both.
void QuestList::SelectThisQD(Ref<QuestDisplayer> QD) {
    if (Currently_Selected_QD) light(*Currently_Selected_QD, false, NormalColor);
    Currently_Selected_QD = QD;
    Current_Index = QD->MyIndex;
    light(*QD, true, SelectColor);
    Current_Focused_Quest = QD->Inserted_Quest;
    SVO->SR->show(&Widget::of(QD->object()));
    Show_This_QD_Detail(QD);
    Button_Check();
}

void QuestList::On_Up() {
    if (Current_Index > 0) SelectThisQD(Quest_Displayers_To_Use[static_cast<std::size_t>(Current_Index - 1)]);
}

// Stops at the last row instead of going round. In an empty list the index is 0, and 1 < 0 fails,
// so nothing happens.
void QuestList::On_Down() {
    const auto next = static_cast<std::size_t>(Current_Index + 1);
    if (next < Quest_Displayers_To_Use.size()) SelectThisQD(Quest_Displayers_To_Use[next]);
}

// --- what the chosen one asks for

void QuestList::Show_This_QD_Detail(Ref<QuestDisplayer> QD) {
    const Quest& quest = *QD->Inserted_Quest;
    const std::string objective = coloured(Translator::instance->Objective->Give_Me_Translation(), cyan);
    DD_Quest_Name->setText(coloured(quest.Quest_Name->Give_Me_Translation(), SelectColor));
    DD_Quest_Detail->setText("\n" + objective + " : " + quest.Give_Me_Desc() + "\n\n" + announced(quest.ExtraReward));
}

// At most one of the two tracking buttons shows, and neither does without a chosen quest or on the
// tabs of finished ones. The test for a quest stands first because the lines below read its flag.
void QuestList::Button_Check() {
    const bool canChange = Current_Focused_Quest && !isOver(Current_Quest_SortType);
    Button_Track->setOn(canChange && !Current_Focused_Quest->Tracking);
    Button_Untrack->setOn(canChange && Current_Focused_Quest->Tracking);
    Previous->setInteractable(Current_Index > 0);
    // With 3 rows and the last one chosen, 3 < 3 fails and the button goes dim.
    Next->setInteractable(static_cast<std::size_t>(Current_Index + 1) < Quest_Displayers_To_Use.size());
}

// Does nothing, not even the sound, when no quest is chosen, when it is the tracked one already or
// when it is over.
void QuestList::Track() {
    const Ref<Quest> quest = Current_Focused_Quest;
    if (!quest || quest == GameManager::instance->CurrentlyTrackingQuest || !isOpen(*quest)) return;
    playAtCamera(TrackSound);
    QuestManager::instance->TrackThisQuest(quest);
    Activate();
}

void QuestList::UnTrack() {
    QuestManager::instance->StopTrackingCurrentQuest();
    // The chosen quest need not be the one the manager was tracking, so its own flag is cleared
    // too. It has to happen before Activate(), which reads the flag for the mark, the buttons and
    // the Tracking tab; there the quest drops out of the list.
    if (Current_Focused_Quest) Current_Focused_Quest->Tracking = false;
    UIManager::instance->Current_Quest_Displayer->setOn(false);
    Activate();
}

// --- the tabs

void QuestList::OnSortButtonClick_Activated() { openTab(*this, QuestSortType::All, *SortButtonImage_All); }
void QuestList::OnSortButtonClick_Tracking() { openTab(*this, QuestSortType::Tracking, *SortButtonImage_Tracking); }
void QuestList::OnSortButtonClick_Main() { openTab(*this, QuestSortType::Main, *SortButtonImage_Main); }
void QuestList::OnSortButtonClick_Side() { openTab(*this, QuestSortType::Side, *SortButtonImage_Side); }
void QuestList::OnSortButtonClick_Completed() { openTab(*this, QuestSortType::Completed, *SortButtonImage_Completed); }
void QuestList::OnSortButtonClick_Failed() { openTab(*this, QuestSortType::Failed, *SortButtonImage_Failed); }
