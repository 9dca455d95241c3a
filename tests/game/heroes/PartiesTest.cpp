#include "heroes/parties/PartyDataManager.h"
#include "tests/game/heroes/HeroTablesFixture.h"

namespace inn {
namespace {

class HeroParties : public HeroTablesFixture {
protected:
    HeroParties() {
        const std::int64_t first = hood->InstanceID, second = wren->InstanceID, unknown = 9999;
        AccountInfo info;
        info.PartyInfo = {{1, {1, wedge, {{1, first}, {2, unknown}, {10, second}}}},
                          {2, {2, wedge, {{1, second}, {2, first}}}}};
        info.InfinitePartyInfo = {{3, {3, wedge, {{1, first}, {10, alice->InstanceID}}}}};
        saved.LoadFromServer(info);
    }

    std::shared_ptr<PartyData> Enter(std::int64_t id, int track = 0) {
        return runs.CreateParty(id, PartyType::ScenarioDungeon, HeroDataList{hood, wren}, nullptr, track, 2,
                                &Row(tonic), false);
    }

    static constexpr int wedge = 101;
    const Hero hood = Hire("11_RedHood_01"), wren = Hire("31_Wren_01"), alice = Hire("54_Alice_01");
    PartyDataManager& runs = *player.PartyManager;
};

TEST_F(HeroParties, AreLoadedWithTheHeroesThatFit) {
    EXPECT_EQ(saved.FindPartyByIndex(0)->Heroes.Count(), 1);
    EXPECT_EQ(saved.FindInfinitePartyByInstanceID(3)->Heroes.At(10), alice);
    EXPECT_EQ(saved.FindPartyByIndex(-1), nullptr);
    EXPECT_EQ(saved.FindPartyByIndex(2), nullptr);
    EXPECT_EQ(FormationDataManager::GetFormationIndexOf(*wren), 1);
    EXPECT_EQ(FormationDataManager::GetFormationIndexOf(*alice), -1);
    EXPECT_TRUE(FormationDataManager::IsHeroInParty(*alice));
}

TEST_F(HeroParties, FollowHeroesThatEvolveOrLeave) {
    const auto copies = FormationDataManager::CopyPartyList(saved.partyList);
    HeroInfo evolved = HeroInfoExtensions::ToHeroInfo(*hood);
    evolved.UniqueName = "11_RedHood_02";
    const Hero grown = roster.CreateHeroDataFromHeroInfo(evolved, true);
    saved.UpdatePartyFromHeroEvolution(grown);
    EXPECT_FALSE(FormationDataManager::IsHeroInParty(*hood));
    EXPECT_EQ(saved.FindPartyByInstanceID(2)->Heroes.At(2), grown);

    saved.RemoveHeroInParty(grown);
    EXPECT_EQ(saved.FindPartyByInstanceID(1), nullptr);
    EXPECT_EQ(saved.FindInfinitePartyByIndex(0)->Heroes.Count(), 1);
    EXPECT_TRUE(copies[0]->Holds(*hood));
}

TEST_F(HeroParties, OnlyUnsavedOnesAreTemporary) {
    EXPECT_THROW(saved.RemoveTemporaryParty(), std::logic_error);
    EXPECT_THROW(saved.AddTemporaryParty(saved.FindPartyByIndex(0)), std::logic_error);
    saved.AddTemporaryParty(std::make_shared<Party>(0, Empty, wedge, "Party #2"));
    EXPECT_EQ(saved.FindPartyByInstanceID(0)->UserDefinedName, "Party #2");
    saved.RemoveTemporaryParty();
    EXPECT_EQ(saved.GetBackPartyForTutorial(), nullptr);
    EXPECT_EQ(saved.CurrentPartyCount(), 2);
}

TEST_F(HeroParties, ARunHoldsItsMembersFromItsAnswerToItsEnd) {
    const auto party = Enter(0);
    EXPECT_TRUE(runs.IsEmpty(PartyType::ScenarioDungeon));
    EXPECT_EQ(party->Form, saved.FindPartyByInstanceID(2));
    party->SetInstanceID(55);
    EXPECT_EQ(runs.FindByID(wren->OwnerPartyID), party);
    EXPECT_EQ(runs.FindPartyData(PartyType::ScenarioDungeon), party);

    runs.RemoveParty(55);
    EXPECT_EQ(log.Take().back(), "Exception [PartyManager] Failed to remove party : not-empty");
    party->RemoveFromParty(*hood);
    party->RemoveFromParty(*wren);
    runs.RemoveParty(55);
    EXPECT_EQ(runs.FindByID(55), nullptr);
    EXPECT_TRUE(HeroProcedure::CanRecruit(*wren));

    for (int track = 0; track < PartyDataManager::UltimateMaxPartyCount; ++track)
        EXPECT_EQ(Enter(0, -1)->DungeonTrackIndex, track);
    EXPECT_EQ(Enter(0, -1), nullptr);
}

TEST_F(HeroParties, ASecondTryToEnterDoesNotDoubleTheBuffs) {
    const HeroDataList members{hood, nullptr, wren};
    const int plain = PartyPowerProcedure::GetPartyPower(members);
    Enter(0);
    const int buffed = PartyPowerProcedure::GetPartyPower(members);
    EXPECT_GT(buffed, plain);
    Enter(0);
    EXPECT_EQ(PartyPowerProcedure::GetPartyPower(members), buffed);

    const List<HeroInfo> seenByOthers{HeroInfoExtensions::ToHeroInfo(*hood),
                                      HeroInfoExtensions::ToHeroInfo(*wren)};
    EXPECT_EQ(PartyPowerProcedure::GetPartyPower(seenByOthers), plain);
}

} // namespace
} // namespace inn
