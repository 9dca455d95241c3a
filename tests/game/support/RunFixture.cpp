#include "tests/game/support/RunFixture.h"

#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "app/time/TimeScaleController.h"
#include "battle/skills/ActiveSkillController.h"
#include "data/SpecManagers.h"
#include "data/heroes/HeroSpecManager.h"
#include "data/stages/DungeonMode.h"
#include "data/stages/StageSpecManager.h"
#include "dungeons/entry/DungeonEntry.h"
#include "dungeons/results/UiWinPopUpResultBase.h"
#include "heroes/HeroData.h"
#include "heroes/HeroProcedure.h"
#include "heroes/parties/FormationDataManager.h"
#include "quests/story/UiWinStoryPlayer.h"
#include "server/rules/Items.h"
#include "world/actors/ActorActionBoxConnector.h"
#include "world/actors/HeroActor.h"
#include "world/actors/HeroActorActionControl.h"
#include "world/levels/LevelData.h"

namespace inn {

RunFixture::RunFixture() {
    Seed([](server::Account& account) {
        constexpr int wedge = 101;
        constexpr std::pair<int, std::string_view> lineUp[] = {{1, "78_NoNameYet3"},
                                                               {2, "48_IronMaskKnight_03"},
                                                               {3, "31_Wren_03"},
                                                               {5, "44_TheLittleMatchGirl_03"},
                                                               {8, "54_Alice_03"}};
        AccountInfo& info = account.Info;
        PartyInfo party;
        party.InstanceID = info.RecentlyUsedFormationID = server::NewInstanceId(account);
        party.FormationSpecIndex = wedge;
        party.UserDefinedName = "The regulars";
        for (const auto& [key, hero] : info.HeroInventory)
            for (const auto& [cell, name] : lineUp)
                if (hero.UniqueName == name)
                    party.HeroList.Set(cell, hero.InstanceID);
        info.PartyInfo.Set(party.InstanceID, party);
        info.stamina = 900;
        for (int dungeon = 1; dungeon <= 3; ++dungeon)
            for (int number = 1; number <= 45; ++number)
                if (const Text name = Format("Scenario{0:00}_{1:00}", dungeon, number);
                    !info.UnlockedScenarioDungeonStageNames.Contains(name))
                    info.UnlockedScenarioDungeonStageNames.Add(name);
    });
}

void RunFixture::Give(int item, int count) {
    Seed([=](server::Account& account) {
        ItemInfo stack;
        stack.Id = server::NewInstanceId(account);
        stack.BaseItemIndex = item;
        stack.StackCount = count;
        account.Info.MiscItemInventory.Set(std::to_string(stack.Id), stack);
    });
}

const StageSpec& RunFixture::Stage(StageType type, std::string_view name) {
    return DungeonMode::Of(type).FindStages()->FindByName(name);
}

HeroDataList RunFixture::RecentParty() {
    const FormationDataManager& saved = *Player().FormationDataManager;
    HeroDataList heroes;
    for (const auto& [cell, hero] : saved.FindPartyByInstanceID(saved.RecentPartyID)->Heroes)
        heroes.push_back(hero);
    return heroes;
}

void RunFixture::MakeBeginners(int level) {
    constexpr const char* beginners[] = {"11_RedHood_01", "21_TinSoldier_01", "31_Wren_01",
                                         "43_BroomApprentice_01", "54_Alice_01"};
    const HeroSpecManager& kinds = *Specs().HeroSpec;
    const HeroDataList party = RecentParty();
    for (std::size_t member = 0; member < party.size(); ++member) {
        const HeroSpec* kind = &kinds.FindByName(beginners[member]);
        while (kind->MaxLevel < level)
            kind = kinds.FindEvolvedByName(*kind);
        HeroData& hero = *party[member];
        hero.ChangeHeroSpec(*kind);
        hero.SetHeroType(*kind);
        hero.HeroSkill.InitFromSpec(*kind, 1);
        hero.ActiveSkillController.Make(hero);
        hero.CurrentLevel = level;
        hero.ReinforceLevel = level * level / 78; // in place of equipment
        std::ranges::fill(hero.Equipments.Edit(), nullptr);
    }
}

ModuleDungeonControllerBase& RunFixture::Request(const StageSpec& stage, int helpItem, bool useTicket) {
    DungeonEntry{stage, RecentParty(), Player().FormationDataManager->RecentPartyID, useTicket, helpItem}
        .EnterDungeonRequest();
    Settle();
    return ModuleDungeonControllerBase::Of(stage.Type);
}

ModuleDungeonControllerBase& RunFixture::Enter(const StageSpec& stage, int helpItem, bool useTicket) {
    ModuleDungeonControllerBase& run = Request(stage, helpItem, useTicket);
    PlayUntil([&] { return run.IsCurrentStageSetReadyForTutorial(); }, 15);
    return run;
}

void RunFixture::PlayUntil(const std::function<bool()>& holds, double seconds) {
    AdvanceUntil(
        [&] {
            if (const Ref<UiWindow> top = TopWindow(); top && As<UiWinStoryPlayer>(*top))
                top->Hide();
            return holds();
        },
        seconds);
}

bool RunFixture::Fight(ModuleDungeonControllerBase& run) {
    PlayUntil(
        [&] {
            for (const Ref<HeroActor>& hero : run.AllFriendList()) {
                ActiveSkillController& skill = *hero->HeroData->ActiveSkillController;
                if (run.IsCurrentStageSetReadyForTutorial() && !run.IsBossDefeated && hero->AmIAlive &&
                    !skill.IsSkillUsing && hero->HeroData->FindUsableSkill(SkillType::Active))
                    skill.UseSkill();
            }
            return run.IsStageCleared || run.AllPartyDied;
        },
        180);
    Settle();
    return run.IsStageCleared;
}

void RunFixture::SpeedUp(float times) {
    SceneObjects().TimeScaler->Clear();
    SceneObjects().TimeScaler->Push(times, TimeScaleController::Endless);
}

void RunFixture::Strike(Ref<HeroActor> actor) {
    HeroProcedure::DamageTo(*actor->HeroData, actor->HeroData->Parameters.MaxHP());
    actor->CheckAsDead();
    actor->actionControl->boxConnector->HitBoxes.at(0)->PowerfulHit(actor->Position() + actor->Forward(),
                                                                    false, true);
}

void RunFixture::WinAtOnce(ModuleDungeonControllerBase& run) {
    PlayUntil([&] {
        for (const Ref<HeroActor>& monster : StageData::Actors(run.AllEnemyList()))
            if (monster && monster->AmIAlive && monster->Status.IsInBattle())
                Strike(monster);
        return run.IsStageCleared;
    });
    Settle();
}

void RunFixture::Wipe(ModuleDungeonControllerBase& run) {
    for (const Ref<HeroActor>& hero : StageData::Actors(run.AllFriendList()))
        if (hero->AmIAlive)
            Strike(hero);
    PlayUntil([&] { return run.AllPartyDied; }, 10);
    Settle();
}

void RunFixture::TakeReward(ModuleDungeonControllerBase& run) {
    run.CollectReward();
    PlayUntil([&] { return TopWindow() && As<UiWinPopUpResultBase>(*TopWindow()); }, 10);
    Settle();
    Top<UiWinPopUpResultBase>().ReturnToWorldMap();
    Settle();
}

} // namespace inn
