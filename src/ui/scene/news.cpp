// A screen that shows one piece of news after the other.
#include "combat/orvik_chance_maker.h"
#include "core/string_data.h"
#include "engine/animation/animator.h"
#include "engine/numbers/random.h"
#include "engine/widgets/label.h"
#include "ui/scene/scene_behaviours.h"

namespace {

// The index must lie within MyNews; both callers turn back on an empty list first.
void show(NewPannel& screen, int index) {
    screen.CurrentIndex = index;
    screen.CurrentNews = screen.MyNews[static_cast<std::size_t>(index)];
    if (screen.MyNewsTarget) screen.MyNewsTarget->setText(screen.CurrentNews->NewsText->Give_Me_Translation());
}

void shuffle(std::vector<Shared<News>>& news) {
    // Empties the list into rest, then moves entries back in drawn order. Three entries are drawn
    // from 3, then 2, then 1, so none is lost or doubled.
    std::vector<Shared<News>> rest = std::exchange(news, {});
    while (!rest.empty()) {
        const auto drawn = rest.begin() + Random::below(static_cast<int>(rest.size()));
        news.push_back(*drawn);
        rest.erase(drawn);
    }
}

}  // namespace

void NewPannel::onStart() {
    if (MyNews.empty()) return logError("MyNews of " + object().path() + " needs at least one entry");
    // Shuffled before the first is shown, so that index 0 means the new order.
    if (succeeds(ScramleChance)) shuffle(MyNews);
    show(*this, 0);
}

void NewPannel::AE_ChangeNews() {
    if (MyNews.empty()) return;
    // Wraps around: with three entries, 2 is followed by 0.
    show(*this, (CurrentIndex + 1) % static_cast<int>(MyNews.size()));
    if (MyAnimator) MyAnimator->play("NextNews");
}
