/*
 * Builds hero records, keeps the account's own in a map and two lists, and gives records their
 * actors. Server data passes through CreateHeroDataFromHeroInfo, or through Refresh for a hero
 * already known, and ends in Register or SetHiredHero, which keep HeroIdMap and AllHiredHeroes in
 * step. Actors are made by a routine over several frames: CreateActor links record and actor,
 * loads the effects and then adds a hired hero to ActiveHiredHeroes. Until it ends the hero stands
 * in actorCreationStatus, which WaitForActorCreationgDone polls.
 */
#include "heroes/HeroDataManager.h"

#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "data/SpecManagers.h"
#include "data/constants/SharedConstants.h"
#include "data/heroes/HeroSpecManager.h"
#include "data/items/ItemInstance.h"
#include "data/world/ActorSpecs.h"
#include "facilities/bedroom/BedManager.h"
#include "foundation/time/TimeManager.h"
#include "heroes/HeroData.h"
#include "heroes/HeroProcedure.h"
#include "heroes/mascot/AccountMascotProcedure.h"
#include "heroes/parties/FormationDataManager.h"
#include "world/actors/ActorControl.h"
#include "world/actors/HeroActor.h"
#include "world/actors/HeroActorActionControl.h"
#include "world/actors/sound/ActorSoundControl.h"
#include "world/effects/ActorEffectManagers.h"

#include <algorithm>
#include <stdexcept>

namespace inn {

namespace {

std::shared_ptr<HeroData> NewRecord(const HeroSpec& spec, const Record<SkillInfo>& skillInfo, int level) {
    const auto hero = std::make_shared<HeroData>(spec, skillInfo);
    hero->CurrentLevel = level;
    hero->FoeType = spec.BaseFoeType;
    hero->LastDungeonTime = TimeManager::Now();
    // The slots must exist before items are put in: CopyHeroEquipmentsAndFoeType writes to them by
    // index.
    HeroDataManager::EquipDefaultItem(*hero);
    return hero;
}

// What it is busy with stays as it is, and so does its HP in the middle of a fight.
void Refresh(HeroData& hero, const HeroInfo& info) {
    // Looked up anew, since the server may name another kind for the same id; type and skills
    // below are derived from this row.
    const HeroSpec& spec = Specs().HeroSpec->FindByName(info.UniqueName);
    hero.ChangeHeroSpec(spec);
    hero.SetHeroType(spec);
    hero.CurrentLevel = info.CurrentLevel;
    hero.CurrentExp = info.CurrentExp;
    hero.ReinforceLevel = info.ReinfoceLevel;
    hero.IsLocked = info.IsLocked;
    hero.HeroSkill = HeroSkill(spec, info.HeroSkill);
    HeroProcedure::EquipItems(hero, info.EquipmentsPacked);
    // Comes last, when level, reinforcement, skills and items are all in place. During a dungeon
    // or arena fight it is skipped.
    if (!hero.ActionType.HasActionType(HeroActionType::Dungeon) &&
        !hero.ActionType.HasActionType(HeroActionType::PvP))
        HeroProcedure::ReadyForBattle(hero);
}

void Link(const std::shared_ptr<HeroData>& hero, HeroActor& actor) {
    // Both directions are set together, so the hero can be reached from its actor and the actor
    // from its hero.
    hero->Actor = actor;
    actor.HeroData = hero;
    actor.instanceID = static_cast<int>(hero->InstanceID);
    actor.Owner().SetName(Format("{0}-{1}", actor.HeroActorSpec->PrefabName, hero->InstanceID));
    if (hero->HeroSpec->InitialHitBoxOn)
        actor.actionControl->ActorAction_HitBox_Activate();
}

// Notes that a hero's actor is being made, however the routine ends: nobody waits for it in vain.
class ActorCreation {
public:
    ActorCreation(std::shared_ptr<HeroDataList> status, std::shared_ptr<HeroData> hero)
        : status(std::move(status)), hero(std::move(hero)) {
        this->status->push_back(this->hero);
    }
    // Runs when the routine's frame is destroyed, be it after an early co_return, an exception or
    // a normal end. That is also why copying is forbidden: a copy's destructor would strike the
    // hero off too early.
    ~ActorCreation() { std::erase(*status, hero); }
    ActorCreation(const ActorCreation&) = delete;
    ActorCreation& operator=(const ActorCreation&) = delete;

private:
    std::shared_ptr<HeroDataList> status;
    std::shared_ptr<HeroData> hero;
};

} // namespace

// --- The roster

std::shared_ptr<HeroData> HeroDataManager::FindById(std::int64_t instanceID) const {
    if (const auto* const hero = HeroIdMap.Find(instanceID))
        return *hero;
    throw std::out_of_range(Format("Failed to find Hero InstanceID : {0}", instanceID));
}

void HeroDataManager::LoadFromServer(const AccountInfo& info) {
    for (const auto& [id, hero] : info.HeroInventory)
        CreateHeroDataFromHeroInfo(hero, true);
}

void HeroDataManager::RefreshHeroInventory(int invenSize, const Map<std::int64_t, HeroInfo>& heroes) {
    Player().AccountData.HeroInventorySize = invenSize;
    // Walks a copy, because RemoveHeroData takes entries out of HeroIdMap during the loop.
    for (const auto& [id, hero] : HeroIdMap.Copy()) {
        if (heroes.Contains(id))
            continue;
        if (hero->IsHired)
            HeroProcedure::RemoveHeroActorOnly(*hero);
        // The party lets go of the hero while its record is still in the roster; RemoveHeroData
        // then drops it from the map and both lists.
        Player().FormationDataManager->RemoveHeroInParty(hero);
        RemoveHeroData(id);
    }
    for (const auto& [id, info] : heroes) {
        if (const auto* const known = HeroIdMap.Find(id)) {
            Refresh(**known, info);
            // Done for known heroes too: the kind may have changed, and a new kind has to enter
            // the collection. The hero is not listed twice.
            SetHiredHero(*known);
        } else {
            CreateHeroDataFromHeroInfo(info, true);
        }
    }
}

void HeroDataManager::RemoveHeroData(std::int64_t instanceID) {
    // An unknown id is ignored here, so FindById below cannot throw.
    if (!ContainsId(instanceID))
        return;
    if (const Ref<BedManager> beds = SceneObjects().BedManager)
        beds->RemoveHero(instanceID);
    // Holds the record past its removal from the map, as the two lists are still searched for it
    // afterwards.
    const std::shared_ptr<HeroData> hero = FindById(instanceID);
    Player().LocalStorage.NewHeroStroage.Remove(instanceID);
    HeroIdMap.Remove(instanceID);
    std::erase(ActiveHiredHeroes, hero);
    std::erase(AllHiredHeroes, hero);
}

void HeroDataManager::Register(const std::shared_ptr<HeroData>& hero) {
    const std::int64_t id = hero->InstanceID;
    // Adds a null entry if the id is new, which is why stored is tested for null below.
    std::shared_ptr<HeroData>& stored = HeroIdMap[id];
    // One who fights in the arena keeps its record.
    if (!stored || !stored->ActionType.IsActionType(HeroActionType::PvP)) {
        // The old record has to leave the list first. SetHiredHero compares ids, so with 7 still
        // listed it would return early and the list would keep the old record while the map holds
        // the new one.
        if (stored && hero->IsHired)
            std::erase_if(AllHiredHeroes, [id](const auto& hired) { return hired->InstanceID == id; });
        stored = hero;
    }
    if (hero->IsHired)
        SetHiredHero(hero);
}

void HeroDataManager::SetHiredHero(const std::shared_ptr<HeroData>& hero) {
    AccountMascotProcedure::TryUnlockAccountMascot(*hero->HeroSpec);
    List<Text>& collected = Player().AccountData.CollectedHeroSet;
    if (!collected.Contains(hero->HeroSpec->UniqueName))
        collected.Add(hero->HeroSpec->UniqueName);
    // Mascot and collection are dealt with above this return, so they are brought up to date even
    // for a hero already listed. The comparison is by id, not by record.
    if (std::ranges::count(AllHiredHeroes, hero->InstanceID, &HeroData::InstanceID) > 0)
        return;
    AllHiredHeroes.push_back(hero);
    hero->FoeType = ActorFoeType::Friend;
}

void HeroDataManager::DeactivateHiredHero(const HeroData& heroData) {
    // Compares addresses, as the caller passes a plain reference. Call it while the hero still has
    // its actor: without one the list stays as it is.
    if (heroData.Actor)
        std::erase_if(ActiveHiredHeroes, [&heroData](const auto& hero) { return hero.get() == &heroData; });
}

void HeroDataManager::CheckAsNewHero(const HeroData& hero) {
    Player().LocalStorage.NewHeroStroage.Add(hero.InstanceID);
}

int HiredHeroCountProcedure::HiredHeroCount(HeroGrade grade) {
    const auto gradeOf = [](const auto& hero) { return hero->HeroSpec->Grade; };
    // Counts AllHiredHeroes, so heroes whose actors have not been made are included.
    return static_cast<int>(std::ranges::count(Player().HeroManager->AllHiredHeroes, grade, gradeOf));
}

// --- Making records

std::shared_ptr<HeroData> HeroDataManager::CreateHeroDataFromHeroInfo(const HeroInfo& heroInfo, bool isMine) {
    const auto hero = CreateHeroDataWithoutActor(
        heroInfo.UniqueName, heroInfo.InstanceID, heroInfo.CurrentLevel, heroInfo.CurrentExp,
        heroInfo.ReinfoceLevel, heroInfo.HeroSkill, isMine, heroInfo.IsLocked);
    HeroProcedure::EquipItems(*hero, heroInfo.EquipmentsPacked);
    // CreateHeroDataWithoutActor has already readied the hero, but with empty slots; it is
    // repeated now that the items are on.
    HeroProcedure::ReadyForBattle(*hero);
    return hero;
}

std::shared_ptr<HeroData> HeroDataManager::CreateHeroDataWithoutActor(
    std::string_view uniqueName, std::int64_t instanceID, int level, std::int64_t exp, int reinforceLevel,
    const Record<SkillInfo>& skillInfo, bool isHired, bool isLocked, bool forTutorial) {
    const auto hero = NewRecord(Specs().HeroSpec->FindByName(uniqueName), skillInfo, level);
    hero->InstanceID = instanceID;
    hero->CurrentExp = exp;
    hero->ReinforceLevel = reinforceLevel;
    hero->IsHired = isHired;
    hero->IsLocked = isLocked;
    // Needs the id and IsHired set above, as Register reads both. A kind whose base type is not
    // Friend stays out of the roster even when hired.
    if (hero->FoeType == ActorFoeType::Friend && (isHired || forTutorial))
        Register(hero);
    HeroProcedure::ReadyForBattle(*hero);
    return hero;
}

std::shared_ptr<HeroData> HeroDataManager::CreateHeroDataWithActor(std::string_view uniqueName,
                                                                   std::int64_t instanceID, int level,
                                                                   std::int64_t exp, int reinforceLevel,
                                                                   const Record<SkillInfo>& skillInfo,
                                                                   bool isHired, bool isLocked) {
    const auto hero = CreateHeroDataWithoutActor(uniqueName, instanceID, level, exp, reinforceLevel,
                                                 skillInfo, isHired, isLocked);
    // The record is returned without waiting for the routine, so callers must not count on Actor
    // being set.
    StartCreatingActor(hero);
    return hero;
}

std::shared_ptr<HeroData> HeroDataManager::CreateDummyHeroData(const HeroSpec& heroSpec, int level) {
    // Keeps InstanceID 0 and is not registered, so FindById does not lead to it.
    const auto hero = NewRecord(heroSpec, {}, level);
    HeroProcedure::ReadyForBattle(*hero);
    return hero;
}

void HeroDataManager::EquipDefaultItem(HeroData& heroData) {
    heroData.Equipments.Edit().resize(SharedConstants::HeroEquipmentSlotTypeInfo.size());
}

std::shared_ptr<HeroData> HeroDataManager::CopyHeroDataWithoutActor(const HeroData& heroData,
                                                                    std::int64_t instanceID) {
    // Passing false for isHired, with forTutorial left false, keeps the double out of the roster,
    // whatever id it is given.
    const auto copy = CreateHeroDataWithoutActor(
        heroData.HeroSpec->UniqueName, instanceID, heroData.CurrentLevel, heroData.CurrentExp,
        heroData.ReinforceLevel, heroData.HeroSkill.GenSkillInfo(), false, heroData.IsLocked);
    CopyHeroEquipmentsAndFoeType(heroData, *copy);
    return copy;
}

std::shared_ptr<HeroData> HeroDataManager::CopyHeroDataWithActor(const HeroData& heroData,
                                                                 std::int64_t instanceID) {
    const auto copy = CopyHeroDataWithoutActor(heroData, instanceID);
    StartCreatingActor(copy);
    return copy;
}

void HeroDataManager::CopyHeroEquipmentsAndFoeType(const HeroData& heroData, HeroData& copyHero) {
    // Set after creation, because NewRecord gives the base type of the kind: a hero fighting on
    // the other side would otherwise be copied with the wrong one.
    copyHero.FoeType = heroData.FoeType;
    for (int slot = 0; slot < heroData.Equipments.Count(); ++slot) {
        const auto& item = heroData.Equipments[slot];
        // Packing and unpacking makes a separate item, so changes to the double's equipment leave
        // the original alone. Empty slots are copied as null.
        copyHero.Equipments[slot] = item ? ItemInstance::Unpack(item->Pack()) : nullptr;
    }
    HeroProcedure::ReadyForBattle(copyHero);
}

// --- Actors

void HeroDataManager::StartCreatingActor(const std::shared_ptr<HeroData>& hero) {
    SceneObjects().ActorController->Start(CreateActor(hero));
}

// Takes the shared_ptr by value: the routine's frame then keeps the record alive across its waits,
// even if the roster drops it.
Routine HeroDataManager::CreateActor(std::shared_ptr<HeroData> heroData) {
    if (heroData->Actor)
        throw std::logic_error(
            Format("[HeroDataManager] already has HeroActor: {0}", heroData->HeroSpec->UniqueName));
    // Entered before the first wait, so anyone polling the list sees the hero for as long as the
    // actor is being made.
    const ActorCreation creation(actorCreationStatus, heroData);
    const auto made = std::make_shared<ActorContainer>();
    co_await SceneObjects().ActorController->CreateActor(std::string(heroData->HeroSpec->ActorName), made);
    const Ref<HeroActor> actor = made->Actor;
    if (!actor) // the log has said why
        co_return;
    // From here on heroData->Actor is set although the effects are not loaded yet. Code that needs
    // the finished actor should wait for the routine's end instead of testing Actor.
    Link(heroData, *actor);
    actor->Init();
    actor->soundControl->Init(actor->HeroActorSpec->SoundNames);
    co_await actor->Start(actor->EffectManager->LoadEffects());
    if (!actor) // it was taken away meanwhile
        co_return;
    actor->EffectManager->AdditionalEffectManager.AddAuraEffect();
    // Reached only if the actor outlived the loading, so a hero whose actor vanished meanwhile
    // does not enter the active list.
    if (heroData->IsHired)
        SetActiveHiredHero(heroData);
}

Routine HeroDataManager::WaitForActorCreationgDone(std::shared_ptr<HeroData> heroData) const {
    // A copy of the shared pointer, so the loop does not touch the manager after a wait and can go
    // on if that is gone.
    const auto status = actorCreationStatus;
    // Ends at once for a hero not in the list, and also when creation failed: check Actor
    // afterwards.
    while (std::ranges::count(*status, heroData) > 0)
        co_await NextFrame();
}

} // namespace inn
