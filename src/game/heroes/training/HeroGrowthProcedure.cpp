/*
 * Runs the three ways to grow a hero as one sequence: send the request, prepare the scene
 * meanwhile, wait for both, then play. The answer's callback changes the account and only then
 * marks the request as answered, so a scene never plays ahead of its changes. WaitAndPlay is
 * shared by all three, which differ in the request, the pop-up's texts and what Play does. A
 * dropped request ends in the scene's Abandon without a call to the listeners.
 */
#include "heroes/training/HeroGrowthProcedure.h"

#include "app/GameInstance.h"
#include "app/GlobalObjectHolder.h"
#include "app/account/AccountProcedure.h"
#include "app/account/PlayerData.h"
#include "app/platform/AnalyticsEvent.h"
#include "app/sound/GlobalEffectSoundManager.h"
#include "battle/skills/ActiveSkillController.h"
#include "data/formulas/HeroGrowth.h"
#include "data/heroes/HeroGrowthSpecManagers.h"
#include "data/texts/ConstString.h"
#include "heroes/HeroData.h"
#include "heroes/HeroDataManager.h"
#include "heroes/HeroProcedure.h"
#include "heroes/parties/FormationDataManager.h"
#include "heroes/training/TrainingDataManager.h"
#include "heroes/training/scenes/FusionControl.h"
#include "heroes/training/scenes/HeroEvolutionEventControl.h"
#include "heroes/training/scenes/HeroReinforceEventControl.h"
#include "items/ItemInventoryData.h"
#include "net/NetworkAPI.h"
#include "quests/missions/MissionManager.h"
#include "ui/dialogs/WinPopUp2C1.h"
#include "ui/windows/UiWindowStack.h"
#include "world/actors/ActorControl.h"

namespace inn {

namespace {

using HeroPtr = std::shared_ptr<HeroData>;

ActorControl& Host() { return *SceneObjects().ActorController; }

// Tells what has become of one request. The connection holds a request's callback through all its retries,
// and lets go of it without a call where it gives up.
class GrowthRequest {
public:
    // The returned delegate owns the callback and this object merely watches it, so the callback
    // expires once the connection has let go of its last copy. Call this before the request is
    // copied, as the copies take over the weak pointer as it is at that moment. A request on which
    // this was never called counts as dropped.
    template <class Answer> CallbackDelegate<Answer> Applying(std::function<void(const Answer&)> apply) {
        const auto held = std::make_shared<decltype(apply)>(std::move(apply));
        callback = held;
        // The flag is set last, so whoever sees it also sees all that `apply` has changed. It is
        // shared through a pointer, which lets every copy of the request see the answer.
        return [held, isAnswered = isAnswered](const Answer& answer) {
            (*held)(answer);
            *isAnswered = true;
        };
    }
    bool IsServerResponsReached() const { return *isAnswered; }
    // Expiry alone proves nothing, since the callback is also let go after an answer. Only a
    // callback that is gone without an answer means a dropped request.
    bool IsDropped() const { return !*isAnswered && callback.expired(); }

private:
    std::weak_ptr<void> callback;
    std::shared_ptr<bool> isAnswered = std::make_shared<bool>(false);
};

// What WaitAndPlay needs for one growth. Scene is a bare pointer, so the scene has to outlive the
// routine.
struct Growth {
    GrowthRequest Request;
    Text Title, Waiting, Done; // of the pop-up
    GrowthScene* Scene;
    RoutineHandle Preparation;
    std::function<Routine()> Play;
};

// Takes the growth by value, because callers pass a temporary and a reference would dangle after
// the first suspension.
Routine WaitAndPlay(Growth growth) {
    constexpr float shortestWait = 1;
    // The pop-up keeps this test, so it captures its own copy of the request and the scene pointer
    // instead of a reference into the routine.
    const auto isReady = [request = growth.Request, scene = growth.Scene] {
        return request.IsServerResponsReached() && scene->HeroLoadingDone;
    };
    const Ref<WinPopUp2C1> popUp = WinPopUp2C1::CreateC1WithoutTimer(growth.Title, growth.Waiting,
                                                                     growth.Done, isReady, {}, shortestWait);
    co_await Until([&] { return growth.Request.IsServerResponsReached() || growth.Request.IsDropped(); });
    // Awaited even for a dropped request, so that Abandon does not run while the scene is still
    // preparing its heroes.
    co_await growth.Preparation;
    if (growth.Request.IsDropped()) {
        growth.Scene->Abandon();
        if (popUp)
            popUp->WindowStack->RemoveWindowOnlyFromStack(*popUp); // a notice of the reason may lie above it
        co_return;
    }
    // The scene waits until the pop-up is gone, which is when its Ref turns false.
    co_await Until([&] { return !popUp; });
    co_await growth.Play();
}

// Grown may be left empty. SceneEnded has no such test where it is wrapped below, so callers have
// to set it.
void TellGrown(const GrowthListeners& listeners) {
    if (listeners.Grown)
        listeners.Grown();
}

// --- What the answers change

void ApplyReinforcement(HeroData& hero, int level, const Map<int, int>& materials) {
    // The exchange stores the new level and returns the old one: from 3 to 5 the mission counts 2.
    // A level that has not risen counts nothing.
    const int gained = level - std::exchange(hero.ReinforceLevel, level);
    if (gained > 0)
        Player().MissionManager->AddMissionCount(QuestMissionTypes::HeroReinforcingPlayCount, gained);
    // The answer is used for the level alone; the materials are those that were sent.
    for (const auto& [material, count] : materials)
        Player().InventoryData->RemoveMiscItem(material, count);
    ReportGrowthWork(GrowthWork::Reinforce);
    AnalyticsEvent::TrainingReinforced();
}

// The consumed hero stays in the roster until the scene takes it away.
void ApplySkillEnhancement(HeroData& hero, const HeroPtr& consumedHero,
                           const TrainingRoomSkillEnhancePermitInfo& info) {
    hero.HeroSkill.InitFromInfo(*info.SkillInfo);
    // The controller may be absent, and then the new skill info is all there is to update.
    if (hero.ActiveSkillController)
        hero.ActiveSkillController->LevelUpSkill();
    Player().MissionManager->AddMissionCount(QuestMissionTypes::SkillTrainingPlayCount, 1);
    Player().FormationDataManager->RemoveHeroInParty(consumedHero);
    AccountProcedure::Pay(CostType::Gold, info.Cost);
    ReportGrowthWork(GrowthWork::SkillEnhance);
    AnalyticsEvent::TrainingSkillEnhanced();
}

// The item list is replaced as a whole by the one in the answer, not reduced item by item. Gold is
// not paid here but in ReplaceByEvolved, which still has the old hero's spec to find the cost.
void ApplyEvolution(const TrainingRoomEvolutionPermitInfo& info) {
    Player().InventoryData->ResetMiscItemList(info.MiscItemInventory);
    Player().MissionManager->AddMissionCount(QuestMissionTypes::HeroEvolutionPlayCount, 1);
    ReportGrowthWork(GrowthWork::Evolution);
    AnalyticsEvent::TrainingEvolved();
}

// Only as the scene begins, since its preparation works on the old record.
HeroPtr ReplaceByEvolved(HeroData& hero, const HeroInfo& evolvedInfo) {
    // The cost belongs to the hero before its evolution and must exist for its spec, as the result
    // is dereferenced unchecked.
    AccountProcedure::Pay(CostType::Gold, CommonCalculator::FindEvolutionCost(*hero.HeroSpec)->GoldCost);
    // The new record takes over the same id, so the old one leaves the roster first. The caller's
    // pointer keeps the old record alive meanwhile.
    HeroProcedure::RemoveHeroDataOnly(hero);
    const HeroPtr evolved = Player().HeroManager->CreateHeroDataFromHeroInfo(evolvedInfo, true);
    Player().FormationDataManager->UpdatePartyFromHeroEvolution(evolved);
    return evolved;
}

} // namespace

void HeroGrowthProcedure::Reinforce(HeroPtr hero, int newLevel, const Map<int, int>& materials,
                                    GrowthListeners listeners) {
    using Answer = TrainingRoomReinforcePermitInfo;
    GrowthRequest request;
    // The materials are copied for the callback, since the caller's map may be gone when the
    // answer arrives.
    Game().Network().TrainingRoom.Reinforce(
        {hero->InstanceID, newLevel, materials},
        request.Applying<Answer>([hero, sent = materials.Copy()](const Answer& info) {
            ApplyReinforcement(*hero, info.Level, sent);
        }));

    HeroReinforceEventControl* const scene = &*Game().HeroReinforceControl;
    const auto play = [scene, listeners] {
        GlobalEffectSoundManager::PlayTrainingRoomEnhanceSound();
        TellGrown(listeners);
        return scene->Reinforce(listeners.SceneEnded);
    };
    // The inner Start is an argument of the outer one, so the preparation is under way before the
    // waiting begins.
    Host().Start(
        WaitAndPlay({request, ConstString.UI_TrainingRoom_Reinforce_LoadingTitle,
                     ConstString.UI_TrainingRoom_Reinforce_Wait, ConstString.UI_TrainingRoom_Reinforce_Done,
                     scene, Host().Start(scene->ReadyHeroForReinforce(hero)), play}));
}

void HeroGrowthProcedure::EnhanceSkill(HeroPtr hero, HeroPtr consumedHero, GrowthListeners listeners) {
    using Answer = TrainingRoomSkillEnhancePermitInfo;
    GrowthRequest request;
    Game().Network().TrainingRoom.SkillEnhance(
        {hero->InstanceID, consumedHero->InstanceID},
        request.Applying<Answer>(
            [hero, consumedHero](const Answer& info) { ApplySkillEnhancement(*hero, consumedHero, info); }));

    FusionControl* const scene = &*Game().FusionControl;
    const auto play = [scene, hero, listeners] {
        GlobalEffectSoundManager::PlayTrainingRoomSkillUpSound();
        TellGrown(listeners);
        // The hero's record was changed in place, so the listener gets the same pointer that came
        // in.
        return scene->GenuineFusion([hero, listeners] { listeners.SceneEnded(hero); });
    };
    Host().Start(WaitAndPlay({request, ConstString.UI_TrainingRoom_SkillEnhance_LoadingTitle,
                              ConstString.UI_TrainingRoom_SkillEnhance_Wait,
                              ConstString.UI_TrainingRoom_SkillEnhance_Done, scene,
                              Host().Start(scene->RedayHeroesForFusion(hero, consumedHero)), play}));
}

void HeroGrowthProcedure::Evolve(HeroPtr hero, GrowthListeners listeners) {
    using Answer = TrainingRoomEvolutionPermitInfo;
    GrowthRequest request;
    // Shared between the answer, which fills it, and Play, which reads it. It is empty until then,
    // and WaitAndPlay calls Play only after an answer.
    const auto evolvedHeroInfo = std::make_shared<HeroInfo>();
    Game().Network().TrainingRoom.Evolution({hero->InstanceID},
                                            request.Applying<Answer>([evolvedHeroInfo](const Answer& info) {
                                                *evolvedHeroInfo = *info.Hero;
                                                ApplyEvolution(info);
                                            }));

    HeroEvolutionEventControl* const scene = &*Game().HeroEvolutionControl;
    const auto play = [scene, hero, evolvedHeroInfo, listeners] {
        GlobalEffectSoundManager::PlayTrainingRoomTranscendSound();
        // Comes before the listeners are told, so that they already find the evolved record in the
        // roster and the parties.
        const HeroPtr evolved = ReplaceByEvolved(*hero, *evolvedHeroInfo);
        TellGrown(listeners);
        return scene->Evolution(evolved, [evolved, listeners] { listeners.SceneEnded(evolved); });
    };
    Host().Start(
        WaitAndPlay({request, ConstString.UI_TrainingRoom_Evolution_LoadingTitle,
                     ConstString.UI_TrainingRoom_Evolution_Wait, ConstString.UI_TrainingRoom_Evolution_Done,
                     scene, Host().Start(scene->ReadyHeroForEvolution(hero)), play}));
}

} // namespace inn
