/*
 * Gives the saved records their behaviour: finding a deed by its name, copying a game, and putting
 * live objects into their saved state. Rotations are kept as quaternions and turned from and to
 * degrees, about z first, then x, then y; both directions must keep to that order.
 */
#include "core/game_manager.h"
#include "core/saves/game_data.h"
#include "core/saves/player_profile.h"
#include "core/saves/scene_records.h"
#include "core/saves/so_far.h"
#include "engine/animation/animator.h"
#include "engine/reflection/class_info.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

#include <stdexcept>

GameData& soFar() { return *GameManager::instance->myData; }

bool hasDone(const std::string& deed) {
    // The deed must be spelled like the bool member of GameData. An unknown name or a member of
    // another type throws instead of passing for "not done".
    const FieldInfo* field = findClass("GameData")->field(deed);
    if (!field || field->type->kind != Kind::Bool) throw std::runtime_error("no deed is called " + deed);
    return *reinterpret_cast<const bool*>(reinterpret_cast<const char*>(&soFar()) + field->offset);
}

Shared<GameData> GameData::ShallowCopy() const { return makeShared<GameData>(*this); }

void GameData::DeleteThisHyperUnitData(int Index, Ref<Unit> Target) {
    // The mark is cleared even if no record has this number.
    Target->MyUnitData->isHyperSave = false;
    const auto found = std::ranges::find_if(HyperUnitDatabase, [&](const auto& unit) { return unit->HyperSaveID == Index; });
    if (found != HyperUnitDatabase.end()) HyperUnitDatabase.erase(found);
}

// Defined here because makeShared needs the whole UnitData, which the header only declares.
PlayerProfile::PlayerProfile() : StashData(makeShared<UnitData>()) {}

void GO_Save::Sync_OnOff(Ref<Object> Target) const { Target->setOn(ON); }
void GO_Save::Sync_Pos(Ref<Object> Target) const { Target->setPosition(Pos); }
void GO_Save::Sync_Rot(Ref<Object> Target) const { Target->setLocalRotation(Rot.degrees()); }

void AN_Save::SyncAnim(Ref<Animator> Target) const { Target->setInteger("AnimInt", AnimInt_Saved); }

namespace {
constexpr float half_degree = 3.14159265f / 360;
}

// Quaternions take half angles: {0, 90, 0} gives about {0, 0.707, 0, 0.707}, and degrees() makes
// 90 about y of it again.
Rotation Rotation::fromDegrees(Vec3 degrees) {
    const float cx = std::cos(degrees.x * half_degree), sx = std::sin(degrees.x * half_degree);
    const float cy = std::cos(degrees.y * half_degree), sy = std::sin(degrees.y * half_degree);
    const float cz = std::cos(degrees.z * half_degree), sz = std::sin(degrees.z * half_degree);
    return {sx * cy * cz + cx * sy * sz, cx * sy * cz - sx * cy * sz, cx * cy * sz - sx * sy * cz, cx * cy * cz + sx * sy * sz};
}

Vec3 Rotation::degrees() const {
    constexpr float to_degrees = 1 / (2 * half_degree);
    // Rounding can push the sine just past 1, where asin would give NaN.
    const float sinX = std::clamp(2 * (w * x - y * z), -1.0f, 1.0f);
    return Vec3{std::asin(sinX), std::atan2(2 * (x * z + w * y), 1 - 2 * (x * x + y * y)), std::atan2(2 * (x * y + w * z), 1 - 2 * (x * x + z * z))} *
           to_degrees;
}
