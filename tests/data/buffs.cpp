// What all buffs of the game's data have in common.
#include "buffs/stat_buff.h"
#include "core/string_data.h"
#include "engine/core/world.h"
#include "tests/support/test_game.h"

#include <regex>

namespace {

// Gives one line for each place and an empty string for none, so comparing with "" prints every
// offender at once.
std::string places(std::string_view fault, const std::vector<std::string>& where) {
    std::string text;
    for (const std::string& place : where) text += place + ": " + std::string(fault) + "\n";
    return text;
}

// Goes through the buffs of all templates, nested ones included, and returns the paths of those
// the test picks. The test gets the buff itself and not a copy, so it must not leave changes in
// it.
template <class Test> std::vector<std::string> buffsWhere(Test&& test) {
    std::vector<std::string> found;
    for (Ref<Object> root : Templates::all())
        for (Ref<Buff> buff : root->allBelow<Buff>())
            if (test(*buff)) found.push_back(buff->object().path());
    return found;
}

TEST(AllBuffs, TellAllTheirFigures) {
    TestGame game;
    const auto keepsAMark = [](Buff& buff) {
        // Finds capitals with at most one digit, such as [N], [DM] or [K2]. A filled-in [13500 고철]
        // doesn't count.
        static const std::regex mark(R"(\[[A-Z]+\d?\])");
        if (!buff.Desc) return false;
        try {
            return std::regex_search(buff.Give_Me_Desc(), mark) || std::regex_search(buff.Give_Me_Desc_OfItem(nullptr), mark);
        } catch (const EmptyReference&) {
            return false;   // a base: what it passes on comes with those who use it
        }
    };
    EXPECT_EQ(places("its text keeps a mark", buffsWhere(keepsAMark)), "");
}

// Otherwise it is gone before one feels it, or does nothing at all.
TEST(AllBuffs, Last) {
    const auto isGoneAtOnce = [](Buff& buff) {
        // Any one of these four flags excuses a buff from having a Duration; without them, 0 is
        // reported.
        const bool endless = buff.Infinite_Duration || buff.isAuraBuff || buff.isGearStatBuff || buff.EMC_Override_JustEffect;
        return !endless && buff.Duration <= 0;
    };
    EXPECT_EQ(places("no Duration", buffsWhere(isGoneAtOnce)), "");
    const auto losesCount = [](Buff& buff) { return buff.MaxStack > 1 && !buff.Can_Stack_Via_Num; };
    EXPECT_EQ(places("a MaxStack without Can_Stack_Via_Num", buffsWhere(losesCount)), "");
}

// A row that adds for each stack alone does nothing unless stacks are counted.
TEST(AllBuffs, AddSomething) {
    TestGame game;
    const Ref<Unit> player = game.player();
    const auto addsNothing = [&](Buff& buff) {
        const auto* row = dynamic_cast<Stat_Buff*>(&buff);
        if (!row || buff.Can_Stack_Via_Num) return false;
        // Clears the player's bonuses first, as one player serves for all buffs, then reads them
        // as a row of floats. This holds only while UnitBonuses consists of floats alone.
        const auto added = [&](auto&& add) {
            static_cast<UnitBonuses&>(*player) = {};
            add();
            const auto* bonus = reinterpret_cast<const float*>(static_cast<UnitBonuses*>(player.get()));
            return std::any_of(bonus, bonus + sizeof(UnitBonuses) / sizeof(float), [](float one) { return one != 0; });
        };
        const Shared<Buff_Use> entry = makeShared<Buff_Use>();
        entry->BuffData = &buff;
        entry->FromUnit = player;
        // Reported only if the plain call adds nothing and one stack does. A buff that adds
        // nothing either way passes.
        return !added([&] { buff.AddStats(player, entry); }) && added([&] { buff.AddStats_ByStack(player, player, 1); });
    };
    EXPECT_EQ(places("adds only by its stack, and wants Can_Stack_Via_Num", buffsWhere(addsNothing)), "");
}

}  // namespace
