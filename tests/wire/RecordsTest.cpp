/*
 * Checks the JSON records and request envelopes by passing small literal texts through ReadJson
 * and WriteJson and comparing the results. The account test runs the same checks on the first
 * reading and on a reading of its own output, so a member lost in either direction shows up. The
 * other tests pin down absent against null members, the bounds of an event's time, and the exact
 * text of a request.
 */
#include "wire/AccountInfo.h"
#include "wire/Envelopes.h"

#include "engine/records/Json.h"

#include <gtest/gtest.h>

namespace inn {

// As the server writes it: one member of every kind, its misspellings, and a key from a later version.
TEST(AccountInfo, ReadsEveryKindOfMemberAndWritesItBack) {
    // The user id is 2^62 + 1, which a double would round to 4611686018427387904, so it passes
    // only if whole numbers stay integers all the way.
    const auto account = ReadJson<AccountInfo>(R"({
        "accountId": "local_17", "userId": 4611686018427387905, "name": "\u00c9lin \u5ba2", "stamina": 40,
        "stamina_next_supply_time": "2024-03-05T14:07:09.5+00:00", "isHighLoginUser": true,
        "HeroInventory": {
            "12": {"InstanceID": 12, "ReinfoceLevel": 3,
                   "EquipmentsPacked": [null, {"Id": 90, "InnerGrade": "Grade4", "OptionValues": [0.5, 2],
                                               "OptionFixed": [false, true]}],
                   "HeroSkill": {"ActiveSkillNames": ["Slash"], "PassiveSkillIDs": []}},
            "3": {"InstanceID": 3}},
        "GuildReinforceStatus": {"Cellar": [12]},
        "HonorArenaSeasonIndoexOfMascotCharacter": 8,
        "SomethingNew": [{"from": "a later server"}]})");

    // What is written must read back the same, so both are looked at.
    for (const AccountInfo& read : {account, ReadJson<AccountInfo>(WriteJson(account))}) {
        EXPECT_EQ(read.userId, 4611686018427387905);
        EXPECT_EQ(read.name, "Élin 客");
        // The offset +00:00 and the letter Z name the same moment, and the half second must
        // survive too.
        EXPECT_EQ(read.stamina_next_supply_time, UTCDateTime::Parse("2024-03-05T14:07:09.5Z"));
        EXPECT_TRUE(read.isHighLoginUser);
        EXPECT_EQ(read.GuildReinforceStatus.At(GuildFloorType::Cellar), List<std::int64_t>{12});
        EXPECT_EQ(read.HonorArenaSeasonIndoexOfMascotCharacter, 8);
        EXPECT_TRUE(read.LevelInventory.IsMissing());
        EXPECT_TRUE(read.MainQuestInfo.IsMissing());

        ASSERT_EQ(read.HeroInventory.Count(), 2);
        // The key "12" stands first in the text. Sorting the keys as numbers would put "3" first
        // and fail here.
        EXPECT_EQ((*read.HeroInventory.begin()).first, "12");
        const HeroInfo& hero = read.HeroInventory.At("12");
        EXPECT_EQ(hero.ReinfoceLevel, 3);
        EXPECT_EQ(hero.HeroSkill->ActiveSkillNames, List<Text>{"Slash"});
        // An empty list is a value and differs from a missing one.
        EXPECT_FALSE(hero.HeroSkill->PassiveSkillIDs.IsMissing());
        ASSERT_EQ(hero.EquipmentsPacked.Count(), 2);
        // A null inside a list keeps its place, so the count is 2 and the real item stays at index
        // 1.
        EXPECT_TRUE(hero.EquipmentsPacked[0].IsMissing());
        EXPECT_EQ(hero.EquipmentsPacked[1]->InnerGrade, ItemInnerGrade::Grade4);
        EXPECT_EQ(hero.EquipmentsPacked[1]->OptionValues, (List<float>{0.5f, 2}));
        EXPECT_EQ(hero.EquipmentsPacked[1]->OptionFixed, (List<bool>{false, true}));
    }
}

TEST(PartyInfo, BeginsWithNobodyInItUnlessTheServerSaysOtherwise) {
    // An absent key leaves the record's default, while an explicit null replaces it with a missing
    // list. The empty braces below also make it missing, hence the null in the written text.
    EXPECT_FALSE(ReadJson<PartyInfo>("{}").HeroList.IsMissing());
    EXPECT_TRUE(ReadJson<PartyInfo>(R"({"HeroList": null})").HeroList.IsMissing());
    EXPECT_EQ(WriteJson(PartyInfo{.InstanceID = 7, .HeroList = {}}),
              R"({"InstanceID":7,"FormationSpecIndex":0,"HeroList":null,"UserDefinedName":""})");
}

TEST(EventInfo, KnowsWhichEventsRun) {
    const UTCDateTime begin(2024, 3, 1), end(2024, 3, 8);
    EventInfo events;
    events.GoldBoostEventInfo = EventTimeInfo{.EventBeginTime = begin, .EventEndTime = end};
    const auto goldBoost = events.TargetEventInfo(LimitedEventType::GoldBoost);
    EXPECT_TRUE(goldBoost->IsEventActivated(begin));
    // The begin belongs to the event and the end does not.
    EXPECT_FALSE(goldBoost->IsEventActivated(end));
    EXPECT_TRUE(events.TargetEventInfo(LimitedEventType::Halloween).IsMissing());
}

TEST(Envelopes, StampEveryRequestWithTheVersion) {
    const VersionInfo version{.BinaryRevision = 39182, .ProtocolCRC = 2973560423, .MajorVersion = 1};
    // The text puts the major version first, whereas the JSON below starts with the revisions. The
    // content goes in as ready JSON, so null stays unquoted.
    EXPECT_EQ(version.ToString(), "v1.0.39182.0.2973560423");
    EXPECT_EQ(RequestPacket(version, "null"),
              R"({"Version":{"AssetRevision":0,"BinaryRevision":39182,"ProtocolCRC":2973560423,)"
              R"("MajorVersion":1,"MinorVersion":0},"Content":null})");
}

} // namespace inn
