// Whom fighters choose, whom their skills affect, and how their scripts get them there.
#include "battle/skills/SkillRangeProcedure.h"
#include "data/skills/SkillSpecs.h"
#include "data/world/LevelActorSpecManager.h"
#include "heroes/HeroProcedure.h"
#include "tactics/targets/AggroPointControl.h"
#include "tactics/targets/AggroPointUIControl.h"
#include "tactics/targets/TargetProcedure.h"
#include "tests/game/tactics/ScriptedInnFixture.h"

namespace inn {
namespace {

using Actors = TargetProcedure::Actors;
using enum TargetingPriority;
using enum ActorFoeType;

class TacticsInAFight : public ScriptedInnFixture {
protected:
    // Lays a stage on top of the player's levels. The tests give all positions relative to its
    // centre, so they do not depend on where the stage lies in the world.
    TacticsInAFight() {
        EnterInn();
        stage =
            LevelData::Create(ClientConstants::GenerateTempID(), Specs().LevelSpec->FindByName("Cave01_01"));
        stage->TypeOfStage = StageType::Scenario;
        // The first test counts on this number: the points for another fighter must exceed it
        // before a monster lets go of its target.
        stage->AggroPointOfStage = 10;
        Await(Player().LevelManager->AddLevelDataAtTop(stage));
        middle = stage->LvRendering->Dummy("StageCenter").Position();
    }

    // Facing +z.
    Ref<HeroActor> Fighter(std::string_view name, ActorFoeType side, float x, float z) {
        const Ref<HeroActor> actor = Make(name);
        stage->AddActor(*actor, side, middle + Vec3(x, 0, z), {0, 0, 0});
        HeroProcedure::ReadyForBattle(*actor->HeroData);
        // Targeting passes over those who are not in battle, as the fifth wolf of the second test
        // shows.
        actor->Status.SetIsInBattle(true);
        return actor;
    }
    // Leaves about 33 percent, which the conditions below test from both sides with 34 and 32.
    static void Hurt(HeroActor& actor) { actor.HeroData->Parameters.CurHP /= 3; }

    std::shared_ptr<LevelData> stage;
    Vec3 middle{0, 0, 0};
};

// Seen from the hero, both wolves are about 2.8 away, 2 to the side and 2 ahead, so the nearest is
// a tie. The boss is 7 away.
TEST_F(TacticsInAFight, HeroesChooseByPriorityAndMonstersByAggro) {
    const auto hero = Fighter("11_RedHood_01", Friend, 0, -2);
    const auto mage = Fighter("41_SnowQueen_01", Friend, 0, -5);
    const auto left = Fighter("Wolf_01", Enemy, -2, 0);
    const auto right = Fighter("Wolf_01", Enemy, 2, 0);
    const auto boss = Fighter("TrollChief_01", Enemy, 0, 5);
    // A distance of 0 sets no limit, while 0.1 reaches nobody.
    const auto choice = [](HeroActor& actor, TargetingPriority priority, float distance = 0) {
        return TargetProcedure::FindAliveTarget(actor, priority, TargetingGroup::Enemy, distance);
    };
    Hurt(*right);
    EXPECT_EQ(choice(*hero, Nearest), left); // the earlier of two
    EXPECT_EQ(choice(*hero, Farthest), boss);
    EXPECT_EQ(choice(*hero, LowestHpRatio), right);
    EXPECT_FALSE(choice(*hero, Tanker));
    EXPECT_FALSE(choice(*hero, Nearest, 0.1f));
    EXPECT_EQ(TargetProcedure::FindAliveTarget(*hero, Magician, TargetingGroup::Party, 0), mage);
    // No enemy is found for Tanker, as above, so the script has to fall back on the target that
    // the mage gets here.
    mage->TargetChange(boss);
    Do(*hero, {"Always SetTarget Tanker Enemy 0"});
    EXPECT_EQ(hero->ActionTargetActor(), boss); // its fellow's
    // The other two on its side are unhurt, so the party's health lies between 50 and 100 percent
    // although its own is about 33.
    EXPECT_TRUE(Holds(*right, "If HPLessThan 34, PartyHPRatioMoreThan 50, PartyHPRatioLessThan 100 Then"));
    EXPECT_FALSE(Holds(*right, "HPLessThan 32"));

    AggroPointUIControl& eyes = hero->Owner().Add<AggroPointUIControl>();
    // The index follows the number of monsters that are after the hero, and the boss's kind is lit
    // if the boss is among them: the wolf alone lights MonsterEyes[0], wolf and boss
    // BossMonsterEyes[1], the boss alone BossMonsterEyes[0].
    for (int count = 0; count < 3; ++count) {
        eyes.MonsterEyes.push_back(Instantiate("Character/DebugCylinderYellow"));
        eyes.BossMonsterEyes.push_back(Instantiate("Character/DebugCylinderYellow"));
    }
    eyes.Init(*hero);
    Do(*left, {"Always SetTarget Nearest Enemy 0"});
    EXPECT_TRUE(left->ActionTargetActor() == hero && Holds(*left, "HasTarget"));
    EXPECT_TRUE(eyes.MonsterEyes[0]->IsActive());
    // For a monster this is more than a question: its choice counts at once, and the eyes change
    // without a script.
    EXPECT_EQ(choice(*boss, Nearest), hero);
    EXPECT_TRUE(eyes.BossMonsterEyes[1]->IsActive() && !eyes.MonsterEyes[0]->IsActive());

    left->AggroPointControl->AddPoint(10, *mage); // as many are not enough
    EXPECT_TRUE(Holds(*left, "HasTarget"));
    // Makes 11 against the stage's 10. The wolf's old target no longer holds, and its next choice
    // leaves the hero to the boss alone.
    left->AggroPointControl->AddPoint(1, *mage);
    EXPECT_FALSE(Holds(*left, "HasTarget"));
    EXPECT_EQ(choice(*left, Nearest), mage);
    EXPECT_TRUE(eyes.BossMonsterEyes[0]->IsActive());
    mage->AmIAlive = false;
    EXPECT_EQ(choice(*left, Nearest), hero);

    // What a script cannot do fails, and is said once.
    hero->FormationIndex = 99;
    Do(*hero,
       {"Always SetTarget Nearest Enemy 0", "Always Comeback_NoWait 0", "CheckHomeDistance 0 Stay -1"});
    // Taking the reports also empties them, so the next count starts from zero.
    EXPECT_EQ(TakeReports().size(), 1u);
    stage->AggroPointOfStage.reset();
    EXPECT_FALSE(choice(*right, Nearest));
    EXPECT_EQ(TakeReports().size(), 1u);
    Do(*left, {"Always SuicideBomb"});
    EXPECT_TRUE(left->AmIAlive);
}

// The hero faces +z from the centre, with one wolf 6 ahead, one 2 ahead, one 2.6 to the side and
// its fellow 3 behind. The wolf at 1 would be in most of the areas, but is not in battle and so
// must never turn up.
TEST_F(TacticsInAFight, SkillsAffectWhoIsInTheirArea) {
    const auto hero = Fighter("11_RedHood_01", Friend, 0, 0);
    const auto fellow = Fighter("11_RedHood_01", Friend, 0, -3);
    const auto far = Fighter("Wolf_01", Enemy, 0, 6);
    const auto ahead = Fighter("Wolf_01", Enemy, 0, 2);
    const auto beside = Fighter("Wolf_01", Enemy, 2.6f, 0);
    Fighter("Wolf_01", Enemy, 0, 1)->Status.SetIsInBattle(false);
    hero->TargetChange(far);
    using Area = SkillRangeType;
    using Around = SkillRangeTarget;
    // A circle of radius 3 holds the wolves at 2 and 2.6 but not the one at 6. With 90 degrees it
    // reaches 45 to each side, and the wolf beside the hero, at a right angle, drops out. A plain
    // projectile stops at the first in its way, a piercing one goes on.
    const struct {
        SkillColumns Skill;
        Actors Affected;
    } cases[] = {
        {{.SkillRangeType = Area::None}, {far}},
        {{.SkillTarget = SkillTargetType::EnemyAll}, {far, ahead, beside}},
        {{.SkillTarget = SkillTargetType::Self}, {hero}},
        {{.SkillRangeType = Area::Circle, .SkillRangeRadius = 3, .SkillRangeDegree = 360}, {ahead, beside}},
        {{.SkillRangeType = Area::Circle, .SkillRangeRadius = 3, .SkillRangeDegree = 90}, {ahead}},
        {{.SkillRangeTarget = Around::TargetEnemy, .SkillRangeRadius = 1, .SkillRangeDegree = 360}, {far}},
        {{.SkillRangeType = Area::Box, .SkillRangeDistance = 3, .SkillRangeX = 1, .SkillRangeY = 6},
         {far, ahead}},
        {{.SkillHandler = SkillHandler::StraightProjectile}, {ahead}},
        {{.SkillHandler = SkillHandler::StraightPiercingProjectile}, {far, ahead}},
        {{.SkillTarget = SkillTargetType::Party,
          .SkillRangeType = Area::None,
          .SkillHandler = SkillHandler::Heal},
         {fellow}}, // the last of those who are well
    };
    // Each case is taken by reference, since its address less that of the array gives the number
    // of the case that failed.
    for (const auto& each : cases)
        EXPECT_EQ(TargetProcedure::GetCandidateTargets(*hero, far, {each.Skill}), each.Affected)
            << &each - cases;
    // The last case again: while all were well the heal went to the fellow, and now it goes to the
    // hero, who needs it.
    Hurt(*hero);
    EXPECT_EQ(TargetProcedure::GetActualTargets(*hero, far, {std::rbegin(cases)->Skill}), Actors{hero});
}

TEST_F(TacticsInAFight, TheyCloseInStrikeAndGoHome) {
    const auto hero = Fighter("11_RedHood_01", Friend, 1, -4);
    const auto mage = Fighter("41_SnowQueen_01", Friend, -1, -4);
    const auto wolf = Fighter("Wolf_01", Enemy, 0, 4);
    mage->FormationIndex = 1;
    // Enough to outlast every strike, so the wolf falls only when the test says so.
    wolf->HeroData->Parameters.CurHP = 1'000'000;
    hero->HeroData->StartTactics();
    AdvanceUntil([&] { return hero->HeroData->StatAttackCountAtPos == 2; });
    EXPECT_TRUE(Holds(*hero, "TargetInRange Base"));
    EXPECT_LT(HeroProcedure::GetAngleToTargetEnemy(*hero), 5);

    const Vec3 before = hero->Position();
    Draws.Numbers = {14, 1}; // by 29 degrees
    // Moves the hero along the line on which it already stood, to 4 from the wolf. The old
    // position therefore still gives the direction from which the turn is measured.
    hero->moveControl->SetPosition(wolf->Position() + Normalised(before - wolf->Position()) * 4.0f);
    Do(*hero, {"Always ChangeAttackPos"});
    // The angle is taken at the wolf, and anything from 12 to 32 degrees will do.
    EXPECT_NEAR(AngleBetween(before - wolf->Position(), hero->Position() - wolf->Position()), 22, 10);

    // At a distance of 1 the mage is within the wolf's reach and teleports away. It must end up
    // where the wolf cannot reach it but it can still reach the wolf.
    mage->moveControl->SetPosition(wolf->Position() - Vec3(0, 0, 1));
    mage->HeroData->StartTactics();
    AdvanceUntil([&] { return mage->actorState->IsTeleporting(); });
    EXPECT_FALSE(Holds(*mage, "SelfInTargetAttackRange True"));
    EXPECT_TRUE(Holds(*mage, "TargetInRange Base"));

    wolf->AmIAlive = false;
    // With nobody left to fight the mage goes home. The condition holds while it is further than
    // 0.2 from its place, so the wait ends on arrival.
    AdvanceUntil([&] { return !Holds(*mage, "CheckHomeDistance 0.2"); });
}

} // namespace
} // namespace inn
