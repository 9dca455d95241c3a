#include "tactics/script/TacticsLexer.h"
#include "tactics/script/TacticsSpecManager.h"
#include "tests/data/content/RawTable.h"
#include "tests/foundation/LogLines.h"
#include "tests/support/EngineFixture.h"

#include <algorithm>
#include <regex>
#include <set>

namespace inn {
namespace {

class TacticsLoading : public EngineFixture {
protected:
    TacticsLoading() : EngineFixture(Play::OwnContent) {}
    TestLog log;
};

TEST_F(TacticsLoading, ReadsSettingsAndPutsIncludesLast) {
    Content.Write("Tactics/Main.txt", ">Include Shared\r\n"
                                      "  # a comment:\r\n"
                                      ">Name Other\n>ReevaluationInS 9\n>ReevaluationInS, 0.5 and more\n"
                                      ">SuccessType SuccNext\n>StandType Battle\n\n"
                                      "Dice(30) GoTo Nowhere\n"
                                      "If Always, Dice 5 Then GoTo Below");
    Content.Write("Tactics/Shared.txt", ">FileType Header\n>ReevaluationInS 7\n>Include Missing\n"
                                        "Below:\nAlways Reset\n");
    const auto scripts = TacticsSpecManager::Create();

    const Tactics& script = scripts->FindByName("Main");
    EXPECT_EQ(script.ReevaluationInS, 0.5f);
    EXPECT_EQ(script.SuccessType, TacticsReturn::SuccNext);
    EXPECT_EQ(script.StandType, ActorStandType::Battle);
    ASSERT_EQ(script.StatementCount(), 3);
    EXPECT_FALSE(script.GetAt(0)->Action);
    EXPECT_TRUE(script.GetAt(1)->Action);
    EXPECT_EQ(scripts->Mistakes,
              std::vector<std::string>{"Tactics/Main.txt:9: [Tactics] Failed to find label('Nowhere'"});
    EXPECT_THROW(scripts->FindByName("Shared"), std::out_of_range);
}

TEST_F(TacticsLoading, AMistakeCostsOnlyItsOwnScriptOrLine) {
    const struct {
        std::string Name, Text, Error;
        bool IsLoaded;
    } cases[] = {
        {"A", "Never Reset", "Failed to Condition class : 'Never", false},
        {"B", "Always reset", "Failed to Action class : 'reset", false},
        {"C", "Dice 30", "Failed to Action class : '30", false},
        {"D", "If Always Always", "[Tactics] If-Then mismatched", false},
        {"E", "If Odd Always Then Reset", "Failed to Condition class : 'Odd", true},
        {"F", "Dice many Reset", "[Tactics] Failed to load : F", false},
        {"G", ">SuccessType succnext", "[Tactics] Failed to load : G", false},
        {"H", ">ReevaluationInS", "[Tactics] Failed to load : H", false},
        {"I", ">Include ../Missing", "[Tactics] Failed to load : I", false},
        {"J", ">Speed 2", "[Tactics] J : unrecognized metacommand(>Speed)", true},
        {"K", "Always ChangeTactics A perhaps", "[Tactics] Failed to load : K", false},
    };
    for (const auto& each : cases)
        Content.Write("Tactics/" + each.Name + ".txt", each.Text);
    const auto scripts = TacticsSpecManager::Create();

    const std::vector<std::string> lines = log.Take();
    for (const auto& each : cases) {
        EXPECT_EQ(scripts->TacticsNameMap.contains(each.Name), each.IsLoaded) << each.Text;
        EXPECT_EQ(std::ranges::count(lines, "Error " + each.Error), 1) << each.Text;
    }
    EXPECT_EQ(scripts->Mistakes.size(), std::size(cases));
}

class TacticsOfTheGame : public EngineFixture {};

TEST_F(TacticsOfTheGame, LoadWithoutAMistake) {
    const auto scripts = TacticsSpecManager::Create();
    EXPECT_EQ(scripts->Mistakes, std::vector<std::string>());
    EXPECT_FALSE(scripts->TacticsNameMap.empty());
}

TEST_F(TacticsOfTheGame, AreThereForAllWhoNameOne) {
    const auto scripts = TacticsSpecManager::Create();
    std::set<std::string> named = {"InnLeaving",
                                   "InnLeavingRun",
                                   "NewlyActivatedHeroFromLeft",
                                   "NewlyActivatedHeroFromRight",
                                   "BedroomUser",
                                   "PartyCalleeForBasement",
                                   "DestroySelf",
                                   "Trainee",
                                   "Labor_Restaurant",
                                   "Labor_Blacksmith",
                                   "Labor_EnhancingLevel",
                                   "Labor_AlchemyRoom",
                                   "EvolutionHeroEntering",
                                   "GenuineFusionLeft",
                                   "GenuineFusionRight"}; // by code
    const RawTable heroes(Files().Load<TextAsset>("tables/HeroSpec_Data")->Text);
    for (const auto& hero : heroes.Rows)
        for (const char* const column : {"NPCTacticsOnInit", "StandbyTacticsName", "BattleTacticsName"})
            named.insert(heroes.Cell(hero, column));

    const std::regex change(R"(ChangeTactics (\w+))");
    const std::set<std::string> endless = {"BedroomUser",
                                           "MercenaryBrokerOpenGate"}; // are ended from outside
    std::set<std::string> files = {"InnHabits", "PartyMember"};
    for (const auto& [name, script] : scripts->TacticsNameMap)
        files.insert(name);
    for (const std::string& name : files) {
        const std::string text = Files().Load<TextAsset>("Tactics/" + name)->Text;
        for (std::sregex_iterator each(text.begin(), text.end(), change), end; each != end; ++each)
            named.insert(each->str(1));
        EXPECT_EQ(text.find("Stay -") != std::string::npos, endless.contains(name)) << name;
    }
    named.erase("Default");
    for (const std::string& name : named)
        EXPECT_TRUE(scripts->TacticsNameMap.contains(name)) << name;
}

} // namespace
} // namespace inn
