// The server as a player has it: a process of its own, in which nothing runs but the server.
#include "data/formulas/Arena.h"
#include "data/formulas/HonorSeasons.h"
#include "data/heroes/HeroSpecManager.h"
#include "server/areas/arena/Ladder.h"
#include "server/game/Routes.h"
#include "server/rules/Heroes.h"
#include "server/tables/Rules.h"
#include "tests/foundation/TestClock.h"
#include "tests/server/support/ServerProgram.h"
#include "tests/server/support/TestClient.h"

#include <fstream>
#include <regex>
#include <set>

namespace inn::server {
namespace {

// Plays a file of requests; program/veterans.txt says how they are written.
class Story {
public:
    Story(const std::string& address, UTCDateTime time) : address(address), time(time) {}

    void Play(const std::string& file) {
        std::ifstream lines("tests/server/program/" + file);
        int number = 0;
        for (std::string line; std::getline(lines, line);) {
            SCOPED_TRACE(file + ":" + std::to_string(++number) + " " + line);
            if (line.starts_with("wait "))
                time = time.AddHours(std::stod(line.substr(5)));
            else if (!line.empty() && line[0] != '#')
                Ask(line);
        }
        EXPECT_GT(number, 0);
    }

    std::set<std::string> Asked{"/auth/login"};

private:
    void Ask(const std::string& line) {
        static const std::regex grammar(R"((?:(\w+) = )?(\w+) (\S+)(?: (.*?))?(?: !(\w+))?)");
        std::smatch parts;
        ASSERT_TRUE(std::regex_match(line, parts, grammar));
        const std::string path = parts[3];
        TestClient& player = players.try_emplace(parts[2], address).first->second;
        player.Clock = std::to_string(time.Ticks());
        if (path == "login") {
            player.Login(parts[2]);
            return;
        }
        Asked.insert(path);
        const std::string content = parts[4].length() > 0 ? Filled(parts[4]) : "null";
        if (parts[5].matched)
            EXPECT_EQ(ToText(player.Refused(path, content)), parts[5].str());
        else
            answers[parts[1]] = player.Value(path, content);
    }

    // With the parts of earlier answers that it names.
    std::string Filled(std::string content) const {
        static const std::regex part(R"(\$(\w+)((?:\.\w+)*))");
        for (std::smatch found; std::regex_search(content, found, part);) {
            JsonValue value = answers.at(found[1]);
            std::istringstream steps(found[2]);
            std::string step;
            std::getline(steps, step, '.');
            while (std::getline(steps, step, '.')) {
                if (step == "last")
                    value = value.Items().back();
                else if (!std::isdigit(static_cast<unsigned char>(step[0])))
                    value = value[step];
                else if (value.Type() == JsonValue::Kind::Array)
                    value = value.Items().at(std::stoul(step));
                else
                    value = value.Members().at(std::stoul(step)).second;
            }
            content.replace(found.position(), found.length(), value.As<RawJson>().Json());
        }
        return content;
    }

    std::string address;
    UTCDateTime time;
    std::map<std::string, TestClient> players;
    std::map<std::string, JsonValue> answers;
};

// Rich players with work at the pub, one of whom has won the honor arena in all five grades.
void Prepare(const std::filesystem::path& save, TestClock& clock) {
    Server server({.Save = save});
    const Rules::Here here{*Rules::Of("content")};
    TestClient ella(server), bert(server), cora(server);
    ella.Login("ella");
    bert.Login("bert");
    cora.Login("cora");
    const std::int64_t champion = bert.UserId();
    for (int week = 0; week < HonorSeason::GradeCount; ++week) {
        const HeroGrade grade = HonorSeason::GradeOf(CurrentArenaSeason());
        const AccountInfo info = server.StoredAccount(champion).Info;
        const auto hero = std::ranges::find_if(
            info.HeroInventory, [&](const auto& each) { return SpecOf(each.second).Grade == grade; });
        const std::int64_t id = hero->second.InstanceID;
        const auto foes = bert.Ask<HonorArenaMatchingCandidatesInfo>("/honorarena/getmatching");
        bert.Value(
            "/honorarena/beginbattle",
            WriteJson(HonorArenaBeginRequestInfo{
                {{.FormationSpecIndex = 101, .HeroList = {{1, id}}}}, {id}, false, 0, foes.Candidates[0]}));
        bert.Value("/honorarena/endbattle", "true");
        server.Transact([&](World& world) {
            auto& all = world.Store.Edit<Board>(Format("honor {0}", CurrentArenaSeason())).Contenders.Edit();
            const auto own = std::ranges::find(all, champion, &Contender::UserID);
            own->Score = 999;
            std::rotate(all.begin(), own, own + 1);
        });
        clock.Advance(7 * 24 * 3600);
    }
    for (TestClient* const player : {&ella, &bert, &cora}) {
        player->Login(player == &ella ? "ella" : player == &bert ? "bert" : "cora");
        server.EditAccount(player->UserId(), [](Account& account) {
            AccountInfo& info = account.Info;
            info.gold = 100'000'000;
            info.gem = info.gameroommedal = info.infiniteCoin = 1'000'000;
            info.stamina = info.SummonPoint = 100'000;
            for (auto& [product, held] : info.SubscriptionList)
                held.EndDateTime = UTCDateTime::Now().AddDays(30);
            info.GuerrillaDungeonOpenInfo["Guerrilla_1"] = {};
            info.PubRequestInfo.Edit().CurrentCommissionList = {{7, 1011}, {8, 1051}, {9, 1021}};
        });
    }
}

TEST(ServerProgram, AnswersAnHonestRequestToEachRoute) {
    // A Monday on which five weeks of the honor arena, a raid and an advent begin.
    const UTCDateTime monday = UTCDateTime(2037, 12, 28).AddHours(1);
    const engine::TempFolder save;
    {
        TestClock clock;
        clock.Advance((monday.AddDays(-7 * HonorSeason::GradeCount) - UTCDateTime::Now()).TotalSeconds());
        Prepare(save.Path(), clock);
    }
    ServerProgram veterans("veteran", save.Path()), beginners("new");
    Story story(veterans.Address(), monday), beginning(beginners.Address(), monday);
    story.Play("veterans.txt");
    beginning.Play("newcomer.txt");
    story.Asked.merge(beginning.Asked);
    for (const std::string_view path : Routes::Paths())
        EXPECT_TRUE(story.Asked.contains(std::string(path)) || path.starts_with("/test/")) << path;
    EXPECT_EQ(veterans.End(), 0);
    EXPECT_EQ(beginners.End(), 0);
}

TEST(ServerProgram, PaysATowersClimberUpToTheTop) {
    constexpr int top = 60;
    ServerProgram program("veteran");
    TestClient climber(program.Address());
    UTCDateTime time = UTCDateTime(2037, 12, 28).AddHours(1);
    const auto pass = [&](double seconds) {
        time = time.AddSeconds(seconds);
        climber.Clock = std::to_string(time.Ticks());
    };
    pass(0);
    climber.Login("ella");
    const std::int64_t hero =
        climber.Ask<AccountInfo>("/account/retrieve").HeroInventory.begin()->second.InstanceID;
    const std::int64_t party = climber
                                   .Ask<InfiniteDungeonEnterPermitInfo>(
                                       "/infinitedungeon/enter",
                                       WriteJson(InfiniteDungeonEnterInfo{"MimicTower", {hero}, Empty, 0, 1}))
                                   .PartyID;
    for (int wave = 5; wave < top; wave += 5) {
        pass(5 * 20);
        climber.Value("/infinitedungeon/saveprogress",
                      WriteJson(InfiniteDungeonProgressInfo{wave, wave * 210, {hero}, {100}, {hero}, party}));
    }
    pass(5 * 20);
    const auto end = climber.Ask<InfiniteDungeonReturnPermitInfo>(
        "/infinitedungeon/return",
        WriteJson(InfiniteDungeonReturnInfo{party, {hero}, 1, InfiniteRecord{top * 210, top}}));
    EXPECT_EQ(end.StatusInfo->MaxWave, top);
    EXPECT_EQ(end.StatusInfo->Records.At(1).Score, top * 210);
    int pieces = 0;
    for (const auto& mail : climber.Ask<List<MailInfoViewOnly>>("/mailbox/getall"))
        pieces += mail.MailType == "MailType_InfiniteWaveRewardEquip";
    EXPECT_EQ(pieces, 6);
    EXPECT_EQ(program.End(), 0);
}

} // namespace
} // namespace inn::server
