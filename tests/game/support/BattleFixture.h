// Fights on a stage of the running game, without a run around them: the test places both sides, and a
// controller of its own notes what a battle screen would show.
#pragma once

#include "battle/BattleScreen.h"
#include "battle/IDungeonController.h"
#include "data/skills/BuffSpec.h"
#include "data/skills/SkillSpecs.h"
#include "heroes/HeroData.h"
#include "tests/game/support/GameFixture.h"
#include "world/actors/HeroActor.h"
#include "world/levels/LevelData.h"

#include <map>

namespace inn {

class NotingController : public Component, public IDungeonController, public BattleScreen {
public:
    std::map<const HeroData*, float> Mana;
    std::string SkillRow; // "start fire finish "
    int Flashes = 0, BrokenWarnings = 0;
    bool IsAuto = false, IsSuddenDeath = false;

    void AddManaPoint(HeroActor& hero, float mana) override { Mana[hero.HeroData.get()] += mana; }
    void OnHeroSkillStartUsing(HeroData&) override { SkillRow += "start "; }
    void OnHeroSkillFire(HeroData&) override { SkillRow += "fire "; }
    void OnHeroSkillFinishUsing(HeroData&) override { SkillRow += "finish "; }
    bool IsAutoBattle() const override { return IsAuto; }
    void ShowHeroHitEffect() override { ++Flashes; }
    void BreakWarning(HeroActor&) override { ++BrokenWarnings; }

    BattleScreen* GetBattleScreen() const override { return const_cast<NotingController*>(this); }
    bool HasSuddenDeathBegun() const override { return IsSuddenDeath; }
    Component& GetRoutineHost() override { return *this; }
    inn::ScreenType ScreenType() const override { return ScreenType::ScenarioDungeon; }
    ModuleDungeonUIController& GetUIController() const override {
        throw std::logic_error("It has no screen");
    }

    // --- It has no run
    void OnStageInit() override {}
    bool IsStageReady() const override { return true; }
    bool IsCurrentStageSetReadyForTutorial() const override { return true; }
    void ResetDeathFlag(bool) override {}
    void OnPartyMemberDied(LevelData&, HeroData&) override {}
    void OnAllPartyMemberDied(LevelData&, HeroData&) override {}
    void OnWaveCleared(HeroData*) override {}
    Routine ShowActiveSkillCamera(Ref<HeroActor>) override { co_return; }
    void ShowTreasureBox() override {}
    void OpenTreasureBox() override {}
    void OnStageCleared() override {}
    void OpenRewardPopUp() override {}
    void SendReturnToInnInfo() override {}
    void OnDungeonCleared(LevelData&) override {}
};

class BattleFixture : public GameFixture {
protected:
    BattleFixture();
    void TearDown() override;

    // At that place of its side's formation, ready to fight. It stands still until Begin.
    Ref<HeroActor> Friend(std::string_view name, int place = 4, int level = 1);
    Ref<HeroActor> Enemy(std::string_view name, int place = 4, int level = 1);
    void Begin();      // all follow their scripts
    void FireSkills(); // of the heroes, as auto-skill does
    void ClearStage(); // of all who are on it
    void WatchStage(); // on the dungeon's view

    // --- Rows of the tables
    static const BuffSpec& Buff(std::string_view name);
    static const SkillSpec& Skill(std::string_view name);
    // A copy, to be changed, which outlasts the characters.
    BuffSpec& Variant(const BuffSpec& row) { return buffs.emplace_back(row); }
    SkillSpec& Variant(const SkillSpec& row) { return skills.emplace_back(row); }

    static std::int64_t& Life(Ref<HeroActor> actor) { return actor->HeroData->Parameters.CurHP; }
    static std::int64_t Lost(Ref<HeroActor> actor) {
        return actor->HeroData->Parameters.MaxHP() - Life(actor);
    }

    std::shared_ptr<LevelData> stage;
    Ref<NotingController> screen;

private:
    Ref<HeroActor> Bring(std::string_view name, ActorFoeType side, int place, int level);
    void Await(Routine work);

    std::deque<BuffSpec> buffs;
    std::deque<SkillSpec> skills;
};

} // namespace inn
