/*
 * Files the active objects of a level by name into lists and single places, and hands them out by
 * type. InitializeBoxConnectorByExport() has to run before any lookup: it empties the lists,
 * passes each object to File() and then sorts the lists. Two tables of member pointers drive the
 * filing, and FindPositions() searches the first of them as well.
 */
#include "world/scene/LevelActorBoxConnector.h"

#include "engine/core/Bindable.h"
#include "engine/core/Random.h"
#include "foundation/log/LoggerYelt.h"
#include "world/scene/LevelActor.h"
#include "world/scene/LevelActorPropMatrix.h"

#include <algorithm>
#include <cctype>

namespace inn {

BINDABLE(LevelActorBoxConnector, Component, MainSignUiPositionObject, LogsFiling);

namespace {

using Connector = LevelActorBoxConnector;
using Type = LevelActorConnectorType;

// Prefixes are in lower case because they are compared with the result of LowerName(). The closing
// underscore keeps "spawnenemy_" from taking "spawnenemymain_01", so the order of the entries does
// not matter.
constexpr struct {
    Type Group;
    std::string_view Prefix;
    Connector::Dummies Connector::* List;
} lists[] = {
    {Type::SpawnNpc, "spawnnpc_", &Connector::NpcPositions},
    {Type::StartingEnemy, "spawnenemy_", &Connector::EnemyPositions},
    {Type::SpawnEnemyMain, "spawnenemymain_", &Connector::EnemySpawnMainPositions},
    {Type::SpawnEnemyInit, "spawnenemyinit_", &Connector::EnemySpawnInitPositions},
    {Type::SpawnPc, "spawnpc_", &Connector::PcPositions},
    {Type::VictoryPC, "victorypc_", &Connector::VictoryPcPositions},
};

constexpr struct {
    Match Way;
    std::string_view Name;
    Ref<Object> Connector::* Field;
} singles[] = {
    {Match::Exact, "title", &Connector::TitleObject},
    {Match::Exact, "eventsectionendinit_01", &Connector::SectionEndInitPosition},
    {Match::Exact, "eventsectionendmain_01", &Connector::SectionEndMainPosition},
    {Match::Exact, "camera", &Connector::CustomCameraPosition},
    {Match::Prefix, "stagecenter", &Connector::StageCenter},
    {Match::Prefix, "treasure", &Connector::TreasureBoxPosition},
    {Match::Suffix, "_bg", &Connector::DungeonModuleBG},
    {Match::Suffix, "_fg", &Connector::DungeonModuleFG},
    {Match::Suffix, "_sign", &Connector::MainSign},
};

std::string LowerName(const Ref<Object>& object) {
    std::string name = object->Name();
    // A plain char may be negative, for which tolower is undefined; hence the unsigned parameter.
    std::ranges::transform(name, name.begin(), [](unsigned char letter) { return std::tolower(letter); });
    return name;
}

} // namespace

void LevelActorBoxConnector::InitializeBoxConnectorByExport() {
    if (const Ref<LevelActor> level = Owner().Get<LevelActor>(); level && LogsFiling)
        LoggerYelt::Log(level->ModelName + "_ActorBoxConnector.Initialize");
    PropMatrix = Owner().Get<LevelActorPropMatrix>();
    // Emptied so that a second run does not file a dummy twice. The single places keep their
    // values: a DungeonModuleBG still inactive from an earlier run is passed over by the
    // active-only search below.
    for (const auto& each : lists)
        (this->*each.List).clear();
    for (const Ref<Object>& dummy : Owner().FindAll("", Match::Prefix, Search::ActiveOnly))
        File(*dummy);
    // The order is that of text, not of numbers: "spawnpc_02" comes before "spawnpc_10", but
    // "spawnpc_2" after it. Equal names keep the order in which they were found.
    for (const auto& each : lists)
        std::ranges::stable_sort(this->*each.List, {}, LowerName);
}

void LevelActorBoxConnector::File(Object& dummy) {
    const std::string name = LowerName(dummy);
    for (const auto& each : lists)
        if (name.starts_with(each.Prefix)) {
            (this->*each.List).emplace_back(dummy);
            // What goes into a list is not tried as a single place: "SpawnPc_01_Sign" does not
            // become MainSign.
            return;
        }
    // No early exit here: "StageCenter_BG" fills both StageCenter and DungeonModuleBG. Where
    // several dummies match one field, the last one found stays.
    for (const auto& [way, wanted, field] : singles)
        if (way == Match::Exact ? name == wanted
                                : (way == Match::Prefix ? name.starts_with(wanted) : name.ends_with(wanted)))
            this->*field = dummy;
    if (DungeonModuleBG == &dummy || DungeonModuleFG == &dummy)
        dummy.SetActive(false);
}

// The span views the member list itself, so do not keep it across another filing.
std::span<const Ref<Object>> LevelActorBoxConnector::FindPositions(Type type) const {
    for (const auto& each : lists)
        if (each.Group == type)
            return this->*each.List;
    LoggerYelt::Error("[Level] do not use FindPositions for " + ToText(type));
    return {};
}

// A single place comes back as it was filed, and is none if no dummy had its name.
Ref<Object> LevelActorBoxConnector::FindAndSelectRandomly(Type type) const {
    switch (type) {
    case Type::Random:
        LoggerYelt::Error("[Level] do not use FindAndSelectRandomly for " + ToText(type));
        return {};
    case Type::EventSectionEndInit_01: return SectionEndInitPosition;
    case Type::EventSectionEndMain_01: return SectionEndMainPosition;
    case Type::TreasureBox: return TreasureBoxPosition;
    default:
        // COUNT lands here too and gets an empty span after the logged error. Emptiness is tested
        // before the draw, which needs at least one dummy; three of them give index 0, 1 or 2.
        const auto positions = FindPositions(type);
        return positions.empty() ? nullptr
                                 : positions[SharedRandom().Next(static_cast<int>(positions.size()))];
    }
}

} // namespace inn
