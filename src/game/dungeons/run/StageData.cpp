/*
 * Builds the levels of a stage, makes the enemies for it, parks them hidden and later lets them
 * appear at the fighting points. CreateStage has to finish before enemies are placed, since
 * placing reads LevelData and its LvRendering. Wave monsters go from MakeMonster through Spawn,
 * which waits for their actors, parks them and appends them to the caller's list; that list then
 * goes to PositioningAndSetEffectOnMonster. Arena enemies are parked the same way but appear by
 * their party's cells, and both paths end in AppearAt. In a slot list, null marks an empty slot,
 * so the others keep their index.
 */
#include "dungeons/run/StageData.h"

#include "app/GameInstance.h"
#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "constants/ClientConstants.h"
#include "data/SpecManagers.h"
#include "data/constants/VornhollowConstants.h"
#include "data/formulas/Events.h"
#include "data/heroes/FormationSpecManager.h"
#include "data/heroes/HeroSpecManager.h"
#include "data/skills/PassiveSkillSpecManager.h"
#include "data/stages/StageSpecNameProcedure.h"
#include "data/tables/SpecItemStringNullChecker.h"
#include "data/world/ActorSpecs.h"
#include "data/world/LevelActorSpecManager.h"
#include "engine/core/Random.h"
#include "foundation/Rounding.h"
#include "foundation/log/LoggerYelt.h"
#include "heroes/HeroData.h"
#include "heroes/HeroDataManager.h"
#include "heroes/HeroProcedure.h"
#include "heroes/parties/Party.h"
#include "quests/tutorial/TutorialManager.h"
#include "ui/loading/LoadingScreen.h"
#include "ui/windows/MainUiConnector.h"
#include "world/actors/ActorControl.h"
#include "world/actors/HeroActor.h"
#include "world/effects/EffectProcedure.h"
#include "world/levels/LevelDataManager.h"
#include "world/movement/HeroActorMoveControl.h"
#include "world/scene/LevelActor.h"
#include "world/scene/LevelActorBoxConnector.h"

#include <algorithm>
#include <numeric>

namespace inn {

namespace {

constexpr std::size_t formationCells = 9;
constexpr std::size_t mostDebuffsByPassiveSkills = 2;
constexpr float spawnEffectSeconds = 0.3f;

HeroDataManager& Roster() { return *Player().HeroManager; }

// Walks along the weights until the drawn amount is used up. With weights 1, 3 and 6 and a random
// 0.35, `rest` is 3.5; taking off 1 leaves 2.5, which is below 3, so index 1 is drawn. The last
// index is never passed, whatever the rounding, and an empty list gives 0.
std::size_t DrawByWeight(const std::vector<float>& weights) {
    double rest = SharedRandom().NextDouble() * std::accumulate(weights.begin(), weights.end(), 0.f);
    std::size_t drawn = 0;
    while (drawn + 1 < weights.size() && rest >= weights[drawn])
        rest -= weights[drawn++];
    return drawn;
}

struct Weakening {
    const PassiveSkillSpec* Skill;
    ParamType Stat;
};

// The member pointers choose which of a skill's two target and stat pairs is looked at. The return
// ends the search, so a hero adds at most one skill per pair.
void CollectWeakening(const HeroData& hero, SkillTargetType PassiveSkillSpec::* target,
                      ParamType PassiveSkillSpec::* stat, std::vector<Weakening>& found) {
    for (const PassiveSkillSpec* const skill : hero.HeroSkill.PassiveSkills())
        if (skill && skill->SkillType == PassiveSkillType::Advanced &&
            skill->*target == SkillTargetType::EnemyAll)
            return found.push_back({skill, skill->*stat});
}

// Drops the empty slots, so an index into `actors` no longer tells the slot: from A, null, B comes
// A, B.
void AppendActors(const HeroDataList& slots, StageData::Actors& actors) {
    for (const auto& hero : slots)
        if (hero)
            actors.push_back(hero->Actor);
}

} // namespace

// The row must be set before Initialize, which reads it. `stageData` has to be owned by a
// shared_ptr, as its levels take a weak pointer from it.
Routine StageDataManager::CreateStage(const StageSpec* stageSpec,
                                      std::shared_ptr<StageData> stageData) const {
    stageData->InstanceID = ClientConstants::GenerateTempID();
    stageData->StageSpec = stageSpec;
    co_await stageData->Initialize();
}

// This row is returned by value and not looked up in a table. StageData keeps only a pointer to
// its row, so the caller must keep this one alive as long as the stage.
StageSpec StageDataManager::GetPvPStageSpec(std::string_view levelActorName) {
    return {.StageIndex = 1,
            .UniqueName = "PVPDUNGEON",
            .UiStageNameId = "",
            .StageLevel = 1,
            .Type = StageType::Pvp,
            .LevelActorName = levelActorName,
            .AggroPoint = 100};
}

// --- Its levels

Routine StageData::Initialize() {
    co_await AddLevel(false);
    if (LevelData->Spec->NeedMirroring)
        co_await AddLevel(true);
}

Routine StageData::AddLevel(bool isDoorLevel) {
    const auto level = LevelData::Create(ClientConstants::GenerateTempID(),
                                         Specs().LevelSpec->FindByName(StageSpec->LevelActorName));
    level->Name =
        Format("{0} {1}", StageSpecNameProcedure::FindUiName(*StageSpec), isDoorLevel ? "Door" : "Stage");
    level->Stage = weak_from_this();
    level->TypeOfStage = StageSpec->Type;
    level->AggroPointOfStage = StageSpec->AggroPoint;
    level->Level = isDoorLevel ? 0 : StageSpec->StageLevel;
    (isDoorLevel ? DoorLevelData : LevelData) = level;
    co_await Player().LevelManager->AddLevelDataAtTop(level);
    if (TutorialManager::IsPlaying())
        MainUiConnector::Instance->LoadingScreen->AddCurrentLoadingValue(5);
}

// --- Making monsters

std::shared_ptr<HeroData> StageData::MakeMonster(const Text& name, int waveLevel,
                                                 int waveReinforcement) const {
    // A name that stands for none gives an empty slot silently, an unknown one gives an empty slot
    // and a log entry. Levels add up: a LevelMod of 2, stage level 10 and wave level 3 make 15.
    if (SpecItemStringNullChecker::isNone(name))
        return nullptr;
    if (!Specs().HeroSpec->ContainsHeroSpecByName(name)) {
        LoggerYelt::Error("failed to find monster spec : {0}", name);
        return nullptr;
    }
    const HeroSpec& monster = Specs().HeroSpec->FindByName(name);
    return Roster().CreateHeroDataWithActor(
        name, ClientConstants::GenerateTempID(), monster.LevelMod + StageSpec->StageLevel + waveLevel, 0,
        monster.ReinforcementLevelMod + StageSpec->ReinforcementMod + waveReinforcement, {}, false, false);
}

Routine StageData::LoadMonsters(WaveData wave, Spawned spawnedMonsters) {
    HeroDataList slots;
    for (const Text& name : wave.SpawnMonsterNames)
        slots.push_back(MakeMonster(name, wave.WaveLevel, wave.ReinforcementMod));
    co_await Game().Start(Spawn(std::move(slots), spawnedMonsters));
}

// `prob` runs parallel to the wave's names and must not be longer than they are. A name can be
// drawn more than once, and the wave's ReinforcementMod is not added.
Routine StageData::GenerateRandomMimics(WaveData wave, Spawned spawnedMonsters, int count,
                                        std::vector<float> prob) {
    HeroDataList slots;
    for (int made = 0; made < count; ++made)
        slots.push_back(MakeMonster(wave.SpawnMonsterNames.at(DrawByWeight(prob)), wave.WaveLevel, 0));
    co_await Game().Start(Spawn(std::move(slots), spawnedMonsters));
}

// It outlasts the run, so that nobody is left who was still being made.
Routine StageData::Spawn(HeroDataList slots, Spawned spawnedMonsters) {
    // Keeps the stage alive over the waits, even if its controller lets go of it. The level is
    // tested only after them, because it may be gone by then; in that case the monsters are
    // removed and the caller's list stays as it was.
    const auto self = shared_from_this();
    for (const auto& monster : slots)
        if (monster)
            co_await Roster().WaitForActorCreationgDone(monster);
    if (LevelData && LevelData->LvRendering) {
        PositioningMonstersAtHiddenArea(slots);
        AppendActors(slots, *spawnedMonsters);
        co_return;
    }
    for (const auto& monster : slots)
        if (monster)
            HeroProcedure::RemoveHero(*monster);
}

// --- Placing them

void StageData::PositioningMonstersAtHiddenArea(const HeroDataList& heroes) {
    const auto& places = LevelData->LvRendering->BoxConnector->EnemySpawnMainPositions;
    for (std::size_t slot = 0; slot < heroes.size(); ++slot) {
        if (!heroes[slot])
            continue;
        HeroActor& actor = *heroes[slot]->Actor;
        // Further slots share places: with 4 places, slot 5 goes to place 1. The maximum only
        // prevents a division by zero; the lookup still needs at least one place.
        const std::size_t place = slot % std::max<std::size_t>(places.size(), 1);
        AddAura(actor);
        LevelData->AddActor(actor, ActorFoeType::Enemy, *places.at(place));
        actor.FormationIndex = static_cast<int>(place);
        actor.ChangeState(HeroActorStateType::BStand);
        actor.SetHidden(true); // until it appears or sets off
    }
    HeroDataList party;
    for (const Ref<HeroActor>& member : LevelData->FriendActors)
        if (member)
            party.push_back(member->HeroData);
    // Weakens both ways, but only between this batch and the friends now on the level, so the
    // party has to be there before. A batch of empty slots changes nothing.
    if (std::ranges::any_of(heroes, [](const auto& hero) { return hero != nullptr; })) {
        SetDebuffByAdvancedPassiveSkill(heroes, party);
        SetDebuffByAdvancedPassiveSkill(party, heroes);
    }
}

void StageData::SetDebuffByAdvancedPassiveSkill(const HeroDataList& enemies, const HeroDataList& friends) {
    std::vector<Weakening> weakenings;
    for (const auto& hero : friends) {
        if (!hero)
            continue;
        CollectWeakening(*hero, &PassiveSkillSpec::FirstTarget, &PassiveSkillSpec::FirstParameter,
                         weakenings);
        CollectWeakening(*hero, &PassiveSkillSpec::SecondTarget, &PassiveSkillSpec::SecondParameter,
                         weakenings);
    }
    // The limit is for the whole side, in hero order: if the first hero brings two, the others add
    // none. The minimum keeps resize from adding entries with a null skill.
    weakenings.resize(std::min(weakenings.size(), mostDebuffsByPassiveSkills));
    for (const auto& enemy : enemies)
        for (const auto [skill, stat] : weakenings)
            if (enemy)
                enemy->Parameters.MulBuffSpecValue(BuffType::Debuff, stat,
                                                   PassiveSkillSpecManager::GetMainValueOfSpec(*skill, stat));
}

// Runs both at parking and at appearing; the AuraEffect test keeps an actor from getting a second
// aura.
void StageData::AddAura(HeroActor& actor) const {
    const bool isHero = actor.HeroData->HeroSpec->ActorType != ActorType::Monster;
    if (isHero && !actor.AuraEffect && actor.HeroData->FoeType == ActorFoeType::Enemy &&
        StageSpec->Type == StageType::Pvp)
        EffectProcedure::CreateHeroMonsterAura(*LevelData->LvRendering, actor);
}

// Wraps around: with 3 points and an offset of 2, three heroes get points 2, 0 and 1. The offset
// must not be negative.
Routine StageData::PositioningAndSetEffectOnMonster(Actors heroes, int offset) {
    const std::size_t count = LevelData->LvRendering->BoxConnector->EnemyPositions.size();
    std::vector<std::size_t> points;
    for (std::size_t index = 0; index < heroes.size(); ++index)
        points.push_back((index + static_cast<std::size_t>(offset)) % std::max<std::size_t>(count, 1));
    return AppearAt(std::move(heroes), std::move(points));
}

// Needs one point per hero. The effect plays at the point while the actor waits out of the
// camera's view, and then the actor is put there and shown. The heroes are tested again after the
// wait, as one may have gone meanwhile.
Routine StageData::AppearAt(Actors heroes, std::vector<std::size_t> points) {
    std::vector<Vec3> places;
    for (std::size_t index = 0; index < heroes.size(); ++index) {
        LevelActor& level = *LevelData->LvRendering;
        const Object& point = *level.BoxConnector->EnemyPositions.at(points[index]);
        places.push_back(point.Position());
        HeroActor& actor = *heroes[index];
        AddAura(actor);
        actor.Owner().SetEulerAngles(point.EulerAngles());
        EffectProcedure::CreateMonsterSpawnEffect(level, places.back());
        actor.moveControl->SetPosition(ClientConstants::CameraInvisiblePosition);
    }
    co_await Seconds(spawnEffectSeconds);
    for (std::size_t index = 0; index < heroes.size(); ++index)
        if (heroes[index]) {
            heroes[index]->moveControl->SetPosition(places[index]);
            heroes[index]->SetHidden(false);
        }
    co_await NextFrame();
}

// --- The arena

void StageData::SpawnArenaEnemy(const Party& formation) {
    // Only starts the making of the actors; WaitForSpawnArenaEnemy waits for it. FoeType is set
    // first, and AddAura later depends on it.
    for (const auto& [cell, hero] : formation.Heroes) {
        hero->FoeType = ActorFoeType::Enemy;
        SceneObjects().ActorController->Start(Roster().CreateActor(hero));
    }
}

Routine StageData::WaitForSpawnArenaEnemy(std::shared_ptr<Party> party, Spawned spawnedEnemies) {
    HeroDataList slots(formationCells);
    std::size_t member = 0;
    for (const auto& [cell, hero] : party->Heroes) {
        co_await Roster().WaitForActorCreationgDone(hero);
        // Parking goes by the formation's PositionNumbers in the order of the members, counted
        // from 1: a number of 7 fills slot 6.
        slots.at(static_cast<std::size_t>(party->Spec()->PositionNumbers.at(member++) - 1)) = hero;
        HeroProcedure::ReadyForBattle(*hero);
        HeroProcedure::ModifyCurrentHP(
            *hero, Rounded(VornhollowConstants.PvPHpFactor * static_cast<float>(hero->Parameters.MaxHP())));
    }
    PositioningMonstersAtHiddenArea(slots);
    AppendActors(slots, *spawnedEnemies);
    co_await PositioningAndSetEffectOnArenaEnemy(*spawnedEnemies, party);
}

// Finds each actor's cell by its HeroData, as the list has lost its empty slots. Cells count from
// 1, so cell 4 means point 3; an actor without a match stays at point 0.
Routine StageData::PositioningAndSetEffectOnArenaEnemy(Actors heroes, std::shared_ptr<Party> party) {
    std::vector<std::size_t> points(heroes.size());
    for (std::size_t index = 0; index < heroes.size(); ++index)
        for (const auto& [cell, hero] : party->Heroes)
            if (hero == heroes[index]->HeroData)
                points[index] = static_cast<std::size_t>(cell - 1);
    return AppearAt(std::move(heroes), std::move(points));
}

} // namespace inn
