#include "app/files/NewMarkStorage.h"
#include "app/files/SettingHolder.h"

#include "engine/platform/DataFolder.h"
#include "tests/foundation/LogLines.h"
#include "tests/support/EngineFixture.h"

#include <gmock/gmock.h>

namespace inn {

using testing::ElementsAre;
using testing::HasSubstr;

class LocalFiles : public EngineFixture {
protected:
    explicit LocalFiles(const std::string& language = "en")
        : EngineFixture(Play::OwnContent, {.Language = language}) {}

    DataFolder& Folder() { return *engine.Platform().Data; }
    SettingHolder& Settings() {
        auto& settings = Object::Make("Settings").Add<SettingHolder>();
        settings.LoadLocalSetting();
        return settings;
    }

    TestLog log;
};

// --- Settings

constexpr const char* settingsFile = "local_setting.dat";
constexpr const char* defaults =
    R"({"EffectSound":1,"BGM":1,"PushNoti":0,"Resolution":2,"Language":0,"LoginType":0,"NextNoticeTime":1,)"
    R"("SystemMessage":0,"NextStarterPackageTime":1,"NextMonthlyPackageTime":1,"NextWeeklyPackageTime":1,)"
    R"("NextDungeonPackageTime":1,"AutoRetryAfterDied":0,"StopAutoBattleOnFull":0})";

TEST_F(LocalFiles, SettingsBeginWithTheirDefaultsAndOutlastARestart) {
    Settings();
    EXPECT_EQ(Folder().Read(settingsFile), defaults);
    Settings().SetSettingValue(SettingTypes::BGM, 0);
    EXPECT_EQ(Settings().GetSettingValue(SettingTypes::BGM), 0);
    EXPECT_EQ(Settings().GetSettingValue(SettingTypes::EffectSound), 1);
}

TEST_F(LocalFiles, SettingsKeepWhatTheirFileHolds) {
    Folder().Write(settingsFile, R"({"Resolution":7,"MAX":3,"BGM":0})");
    Settings().SetSettingValue(SettingTypes::Resolution, 1);
    EXPECT_THAT(*Folder().Read(settingsFile),
                HasSubstr(R"({"Resolution":1,"MAX":3,"BGM":0,"EffectSound":1)"));
}

TEST_F(LocalFiles, DamagedSettingsGiveWayToTheDefaults) {
    for (const char* const damaged : {"", R"({"BGM":)", R"({"BGM":"loud"})", "[1,2]", "null"}) {
        Folder().Write(settingsFile, damaged);
        Settings();
        EXPECT_EQ(Folder().Read(settingsFile), defaults) << damaged;
    }
    EXPECT_THAT(log.Take(), testing::SizeIs(4)) << "One line for each that is damaged; null says nothing.";
}

class KoreanDevice : public LocalFiles {
protected:
    KoreanDevice() : LocalFiles("ko") {}
};

TEST_F(KoreanDevice, StartsInKorean) { EXPECT_EQ(Settings().GetSettingValue(SettingTypes::Language), 1); }

// --- New marks

TEST_F(LocalFiles, NewMarksFollowTheirList) {
    std::vector<std::string> heard;
    LocalStorageDataManager storage;
    auto& quests = storage.NewQuestStorage;
    quests.Added += [&](int id) { heard.push_back("new " + std::to_string(id)); };
    quests.Emptied += [&] { heard.push_back("none"); };

    storage.Load(7);
    quests.Add(5);
    quests.Add(5);
    quests.Add(6);
    quests.Remove(4);
    quests.Remove(5);
    EXPECT_EQ(Folder().Read("new_Quest_7.dat"), "[6]");
    quests.Remove(6);
    EXPECT_THAT(std::exchange(heard, {}), ElementsAre("new 5", "new 6", "none"));

    // Each account has its own; what is damaged counts as absent.
    Folder().Write("new_Quest_8.dat", "[1,2]");
    storage.Load(8);
    quests.RaiseAll();
    EXPECT_THAT(heard, ElementsAre("new 1", "new 2"));
    Folder().Write("new_Quest_9.dat", "[1,");
    storage.Load(9);
    EXPECT_TRUE(quests.GetDataList().IsEmpty());
}

} // namespace inn
