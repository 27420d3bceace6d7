// A scripted player looks at whom he listens to. Nobody may stand in one of the two who talk, nor may they stand in each other.
#include "script_player/listener.h"
#include "core/game_manager.h"
#include "core/scenes/scene_loader.h"
#include "engine/core/log.h"
#include "engine/core/time.h"
#include "engine/drawing/drawing.h"
#include "engine/program/script.h"
#include "ui/dialogue/conversation.h"
#include "ui/dialogue/dialogue.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"
#include "unit/life/the_player.h"
#include "unit/stats/unit_data.h"

#include <cmath>
#include <filesystem>

namespace {

constexpr float within_somebody = 0.12f, same_floor = 0.25f;   // units from middle to middle: half of him can't be seen
constexpr float in_the_picture = 1.6f;                         // units from the player
constexpr double album_seconds = 0.8;                          // from tap to tap: the camera has come to rest
constexpr double a_moment = 0.15;                              // seconds

std::string album_folder;

// album FOLDER: from now on he takes a picture of each line, named after place, talk and line. The log tells who stands where.
ScriptDeed album(const std::string& folder, const std::string&) {
    return [folder](double) {
        std::filesystem::create_directories(folder);
        album_folder = folder;
        return true;
    };
}
const ScriptVerb verbs[] = {{"album", album}};

std::string presentLine() {
    const UIManager& ui = *UIManager::instance;
    return ui.Current_Conv->name() + "." + std::to_string(ui.CurrentConv_Index);
}

std::string nameOf(const Unit& unit) {
    const std::string &id = unit.MyUnitData->Unique_ID, &name = unit.MyUnitData->UnitName;
    return unit.isPlayer ? "the player" : !id.empty() ? id : name.empty() ? unit.name() : name;
}

// Not a box, nor a voice in the wall.
bool isSeen(const Unit& unit) { return unit.object().isActive() && unit.MyUnitData->Alive && !unit.isDummy && (!unit.FlipPart || unit.FlipPart->isActive()); }

bool standsIn(const Unit& one, const Unit& other) {
    if (&one == &other || !isSeen(one)) return false;
    const Vec3 apart = one.position() - other.position();
    return std::abs(apart.x) < within_somebody && std::abs(apart.y) < same_floor;
}

// A voice without a body hides nobody.
std::string whoCovers(Ref<Unit> speaker, Ref<Unit> listener) {
    std::string all;
    for (const Ref<Unit>& talker : {speaker, listener})
        for (const Ref<Unit>& one : SceneLoader::instance->Active_Units)
            if (talker && talker != GameManager::instance->Fake_Enemy && one && standsIn(*one, *talker)) all += ": " + nameOf(*one) + " stands in " + nameOf(*talker);
    return all;
}

std::string whoStandsWhere() {
    std::string all;
    for (const Ref<Unit>& one : SceneLoader::instance->Active_Units)
        if (one && isSeen(*one) && std::abs(one->position().x - thePlayer()->position().x) < in_the_picture)
            all += "  " + nameOf(*one) + " " + std::to_string(one->position().x).substr(0, 5);
    return all;
}

void photograph(const std::string& line) {
    logInfo(line + ":" + whoStandsWhere());
    static int pictures = 0;
    std::string number = std::to_string(++pictures);
    number.insert(0, number.size() < 3 ? 3 - number.size() : 0, '0');
    Drawing::savePicture(album_folder + "/" + number + "_" + SceneLoader::instance->name() + "." + line + ".png");
}

}  // namespace

double secondsForALine(double usual) { return album_folder.empty() ? usual : album_seconds; }

bool lookAtWhoeverSpeaks() {
    const ConvDisplayer& talk = *UIManager::instance->MyConvDisplayer;
    if (talk.Reading) return album_folder.empty();   // he looks when he has read it: the next tap turns the page
    const std::string line = presentLine();
    const Ref<Unit> speaker = talk.Reader, listener = speaker == thePlayer() ? talk.Partner : thePlayer();
    static double covered_since = -1;
    const std::string covered = whoCovers(speaker, listener);
    if (!covered.empty()) {
        if (covered_since < 0) covered_since = Time::now();
        if (Time::now() - covered_since < a_moment) return false;   // whoever gets up there steps aside at once
        logError(line + covered);
    }
    covered_since = -1;
    if (!album_folder.empty()) photograph(line);
    return true;
}
