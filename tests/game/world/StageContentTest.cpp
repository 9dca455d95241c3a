// What the tables name is there to be seen, and has what the rules count on.
#include "engine/animation/ClipPlayer.h"
#include "engine/pictures/ArtMap.h"
#include "engine/templates/Template.h"
#include "engine/templates/TemplateRows.h"
#include "engine/world/FloorPlan.h"
#include "engine/world/ParticleEffect.h"
#include "tests/data/content/RawTable.h"
#include "tests/support/EngineFixture.h"

#include <cmath>
#include <map>
#include <set>

namespace inn {

namespace {

using namespace engine;

class StageContent : public EngineFixture {
protected:
    static RawTable Table(const std::string& name) {
        return RawTable(Files().Load<TextAsset>("tables/" + name)->Text);
    }

    static std::set<std::string> Column(const std::string& name, std::string_view title) {
        const RawTable table = Table(name);
        std::set<std::string> values;
        for (const auto& row : table.Rows)
            values.insert(table.Cell(row, title));
        values.erase("None");
        values.erase("");
        return values;
    }
};

// The letter of the floor plan below a dummy, in a level that is not turned yet.
char SquareOf(const Object& level, const Object& dummy) {
    const auto& rows = level.Get<FloorPlan>()->Rows;
    const Vec3 place = -dummy.Position();
    const auto column = static_cast<std::size_t>(std::floor((place.x + 6) * 2));
    const auto row = static_cast<std::size_t>(std::floor(place.z * 2));
    return row < rows.size() && column < rows[0].size() ? rows[rows.size() - 1 - row][column] : '#';
}

TEST_F(StageContent, EveryPlaceThatIsWalkedToLiesOnItsLevelsFreeFloor) {
    for (const std::string& name : Column("LevelActorSpec_Data", "AssetName")) {
        const auto source = Files().Load<Template>("Level/" + name + "/" + name + "_Set");
        ASSERT_TRUE(source) << name;
        const Object& level = source->Tree();
        for (const char* const kind :
             {"Init_", "Line_", "SpawnNpc_", "SpawnPC_", "SpawnEnemy_", "VictoryPC_"})
            for (const Ref<Object>& dummy : level.FindAll(kind, Match::Part))
                EXPECT_NE(SquareOf(level, *dummy), '#') << name << ": " << dummy->Name();
    }
}

TEST_F(StageContent, EverySkillOfAHeroOrMonsterPlaysAClipThatHitsOnceAndAWhirlwindThrice) {
    const RawTable skills = Table("SkillSpec_Data");
    const RawTable heroes = Table("HeroSpec_Data");
    int checked = 0;
    for (const auto& hero : heroes.Rows) {
        const std::string& name = heroes.Cell(hero, "ActorName");
        const auto character = Files().Load<Template>("Character/" + name + "/Set");
        const Ref<ClipPlayer> clips = character->Tree().Get<ClipPlayer>();
        for (const auto& skill : skills.Rows) {
            if (skills.Cell(skill, "Level") != "1" ||
                !std::ranges::count(hero, skills.Cell(skill, "SkillName")))
                continue;
            const auto clip = clips->Get(skills.Cell(skill, "SkillAnimName"));
            ASSERT_TRUE(clip) << name << ": " << skill[0];
            EXPECT_EQ(std::ranges::count(clip->Events, "ActorAction_LogicalTargetHit", &ClipEvent::Call),
                      skills.Cell(skill, "SkillHandler") == "WhirlWind" ? 3 : 1)
                << name;
            ++checked;
        }
    }
    EXPECT_GT(checked, 100);
}

// A state that waits for a clip's end, or for one of its events, would wait for ever.
TEST_F(StageContent, EveryCharacterHasTheClipsAndEventsThatItsStatesWaitFor) {
    const std::map<std::string, std::vector<std::string>> ending = {
        {"SitStart_01", {"ActorMove_SitStartBegin", "ActorMove_SitStartFinish"}},
        {"SitEnd_01", {"ActorMove_SitEndBegin", "ActorMove_SitEndFinish"}},
        {"DownStart_01", {"ActorMove_DownStart"}},
        {"DownEnd_01", {}},
        {"SleepLStart_01", {}},
        {"SleepLEnd_01", {}},
        {"SleepRStart_01", {}},
        {"SleepREnd_01", {}},
        {"BattleCryStart_01", {}},
        {"BattleCryEnd_01", {}},
        {"FusionStart_01", {}},
        {"Drinking_01", {}},
        {"Hit_01", {}},
        {"Idle_01", {}},
        {"Teleport_01", {}}};
    for (const std::string& name : Column("HeroActorSpec_Data", "PrefabName")) {
        const auto character = Files().Load<Template>("Character/" + name + "/Set");
        const Ref<ClipPlayer> clips = character->Tree().Get<ClipPlayer>();
        for (const auto& [clipName, calls] : ending) {
            const auto clip = clips->Get(clipName);
            ASSERT_TRUE(clip && clip->Wrap == ClipWrap::Once) << name << ": " << clipName;
            for (const std::string& call : calls)
                EXPECT_EQ(std::ranges::count(clip->Events, call, &ClipEvent::Call), 1)
                    << name << ": " << call;
        }
        for (const NamedClip& each : clips->Clips->Clips)
            for (const ClipEvent& event : each.Clip->Events)
                EXPECT_TRUE(std::ranges::any_of(character->Tree().Components(),
                                                [&](const auto& component) {
                                                    return component->Class().FindOperation(event.Call) !=
                                                           nullptr;
                                                }))
                    << name << ": nothing answers " << event.Call;
    }
}

// The interface is hidden meanwhile, and they set no limit.
TEST_F(StageContent, TheClipsAndEffectsThatCutScenesWaitForEnd) {
    const char* const trainingRoom = "Level/TrainingRoom_01/TrainingRoom_01_Set";
    const std::pair<const char*, const char*> clips[] = {{trainingRoom, "TrainingRoom_01_DoorR_Upgrade_01"},
                                                         {trainingRoom, "TrainingRoom_01_PC_Upgrade_01"},
                                                         {"Character/Smith/Set", "SkillStart_01"}};
    for (const auto& [owner, name] : clips) {
        const auto source = Files().Load<Template>(owner);
        const auto clip = source->Tree().Get<ClipPlayer>()->Get(name);
        EXPECT_TRUE(clip && clip->Wrap == ClipWrap::Once) << name;
    }
    const auto fusion = Files().Load<Template>("Effects/Prefabs/FusionMain_01");
    ASSERT_TRUE(fusion && fusion->Tree().Get<ParticleEffect>());
    EXPECT_FALSE(fusion->Tree().Get<ParticleEffect>()->Loops);
}

TEST_F(StageContent, EveryEffectAndPropOfTheTablesHasItsRow) {
    const std::pair<const char*, const char*> effects[] = {
        {"SkillSpec_Data", "ProjectileEffect"},   {"SkillSpec_Data", "CastingEffect"},
        {"SkillSpec_Data", "EffectHit"},          {"SkillSpec_CarpetEffect", "EffectName"},
        {"BuffSpec_Data", "EffectName"},          {"HeroActorSpec_Data", "SleepBaseEffect"},
        {"HeroActorSpec_Data", "DownStartEffect"}};
    for (const auto& [table, title] : effects)
        for (const std::string& name : Column(table, title))
            EXPECT_TRUE(Files().Has<Template>("Effects/Prefabs/" + name)) << name;
    for (const std::string& name : Column("PropActorSpec_Data", "UniqueName"))
        EXPECT_TRUE(Files().Has<Template>("Prop/" + name + "/Set")) << name;
}

// Frames that are not found are no error while playing, since the art need not be installed.
TEST_F(StageContent, TheFramesOfEveryEffectAreInTheArt) {
    if (Art()->FilesLike("halo/*.png").empty())
        GTEST_SKIP() << "The art package is not installed";
    for (const std::string& name : Files().Load<TemplateRows>("Effects/Prefabs")->Names()) {
        const JsonValue row = TemplateRows::Find(Files(), "Effects/Prefabs/" + name);
        if (const auto frames = row["EffectLook"]["Frames"].As<std::string>(); !frames.empty())
            EXPECT_FALSE(Art()->FilesLike(frames + ".png").empty() &&
                         Art()->FilesLike(frames + ".svg").empty())
                << name;
    }
}

} // namespace

} // namespace inn
