#include "story/helpers/company.h"

#include "core/game_manager.h"
#include "core/saves/game_data.h"
#include "core/saves/so_far.h"
#include "core/scenes/scene_loader.h"
#include "engine/core/lists.h"
#include "story/helpers/common_steps.h"
#include "story/services/waiting.h"
#include "ui/dialogue/conversation.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

#include <algorithm>

namespace {

constexpr float between_looks = 0.5f;   // seconds; nobody is quicker to listen after a load

// The talks in data/templates/talks/Companions.txt are called so.
struct Name { std::string_view id, inTalks; };
constexpr Name names[] = {{"타냐", "Tanya"}, {"NightingGale", "Nightingale"}, {"HJ", "Jackson"}, {"BulgogiBurger2", "Burger"}};

std::string nameInTalks(const std::string& id) {
    const auto known = std::ranges::find(names, id, &Name::id);
    return known == std::end(names) ? id : std::string(known->inTalks);
}

// The story so far: each of these quests begins a chapter, and everybody has a word about it.
struct Chapter { const char *quest, *word; };
constexpr Chapter chapters[] = {{"ThirdPyramid5", "Rain"}, {"ThirdPyramid2", "6"}, {"HolyMountain3", "5"}, {"Retaliation-WAR", "4"}, {"Salvation", "3"}, {"Liberation", "2"}};

std::string chapterNow() {
    for (const Chapter& chapter : chapters)
        if (isQuestCompleted(chapter.quest)) return chapter.word;
    return "1";
}

bool wasSaid(const std::string& word) { return contains(soFar().CompanionWords, word); }

bool isHome() { return Scenes::current() == "HOME" || Scenes::current() == "NewHome"; }

// On the road he says nothing about the house: that waits until they are back there.
void keepForHome(Unit& companion) {
    const Ref<Conversation> talk = companion.Basic_Talk;
    if (talk && !isHome() && talk->name() == nameInTalks(companion.MyUnitData->Unique_ID) + "Home") companion.ChangeSomethingToSay(nullptr);
}

struct Word { std::string talk, remembered; };

// His first remark on the road, then the one about the present chapter, and at home the one about the base.
Word nextWord(const std::string& who) {
    const std::string chapter = chapterNow();
    std::vector<Word> possible{{who + "Joined", who + "Joined"}, {who + "Word" + chapter, who + "Word" + chapter}};
    if (isHome()) possible.push_back({who + "Home", who + "Home" + chapter});
    for (const Word& word : possible)
        if (!wasSaid(word.remembered) && Templates::find(word.talk)) return word;
    return {};
}

}  // namespace

void CompanyTalks::onStart() { Listen(); }

Routine CompanyTalks::Listen() {
    for (;;) {
        co_await seconds(between_looks);
        if (!SceneLoader::instance || !thePlayer() || !isQuiet()) continue;
        const Shared<GameData> game = GameManager::instance->myData;
        const bool wasHeard = speaker_ && !speaker_->Basic_Talk && game_ == game;
        if (wasHeard) game->CompanionWords.push_back(offered_);

        const Ref<Unit> companion = thePlayer()->Current_Companion;
        if (companion) keepForHome(*companion);
        const bool waits = speaker_ && speaker_ == companion && speaker_->Basic_Talk && game_ == game;
        if (waits) continue;
        speaker_ = nullptr;   // whoever is sent away keeps it for the next time
        if (companion && companion->MyUnitData->Alive && !companion->InCombat) OfferNextWord(*companion);
    }
}

// By a saved game he may have been offered it already.
void CompanyTalks::OfferNextWord(Unit& companion) {
    const Word word = nextWord(nameInTalks(companion.MyUnitData->Unique_ID));
    const Ref<Conversation> offered = companion.Basic_Talk;
    if (word.talk.empty() || (offered && offered->name() != word.talk)) return;
    if (!offered) companion.ChangeSomethingToSay(Templates::find<Conversation>(word.talk));
    speaker_ = &companion;
    offered_ = word.remembered;
    game_ = GameManager::instance->myData;
}
