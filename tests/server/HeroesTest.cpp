// Heroes, their equipment and their parties, for the veteran and on the game's own tables.
#include "server/accounts/Account.h"
#include "tests/server/support/TestClient.h"

namespace inn::server {
namespace {

using enum ServerFailureType;

// Each test gets a fresh fixture with a server of its own, logged in as ella. Tests act through
// the routes with Try and Ask, then check the stored account with Info or Hero. Edit changes that
// account directly, for states that would be slow to reach through requests.
class VeteransHeroes : public testing::Test {
protected:
    // Returns a copy, so a value read before a request does not follow what the request changes.
    // Call it again afterwards.
    AccountInfo Info() { return server.StoredAccount(userId).Info; }
    void Edit(const std::function<void(AccountInfo&)>& change) {
        server.EditAccount(userId, [&](Account& account) { change(account.Info); });
    }
    // Throws when the name is not found, so a missing hero stops the fixture from being built
    // instead of letting tests run with a meaningless id.
    std::int64_t HeroId(std::string_view name) {
        for (const auto& [key, hero] : Info().HeroInventory)
            if (hero.UniqueName == name)
                return hero.InstanceID;
        throw std::runtime_error("The veteran has no such hero.");
    }
    // Looks at unworn pieces alone, since a piece that a hero puts on leaves EquipItemInventory.
    // With several of a kind, the first in the map's order is taken.
    std::int64_t SpareId(int kind) {
        for (const auto& [key, piece] : Info().EquipItemInventory)
            if (piece.BaseItemIndex == kind)
                return piece.Id;
        throw std::runtime_error("The veteran has no such item.");
    }
    // The inventory is keyed by the instance id written as a decimal string, hence the conversion.
    HeroInfo Hero(std::int64_t id) { return Info().HeroInventory.At(std::to_string(id)); }
    // Gives the reason for a refusal. Default means that the request went through, so tests
    // compare with it to expect success.
    template <class T> ServerFailureType Try(const std::string& path, const T& content) {
        return client.Refused(path, WriteJson(content));
    }
    template <class Answer, class T> Answer Ask(const std::string& path, const T& content) {
        return client.Ask<Answer>(path, WriteJson(content));
    }

    static constexpr int wedge = 101, blade = 1103, mace = 1203, mail = 2102;
    Server server;
    TestClient client{server};
    // The comma runs the login first and drops its result, because retrieving the account needs
    // the session. Members are initialised in the order of their declaration, so server and client
    // must stay above this line.
    const std::int64_t userId = (client.Login("ella"), client.Ask<AccountInfo>("/account/retrieve").userId);
    // HeroId reads the stored account through server and userId, so these ids must be declared
    // after both.
    const std::int64_t dressed = HeroId("78_NoNameYet3"), hood = HeroId("11_RedHood_02");
    const std::int64_t huntsman = HeroId("38_Huntsman_01");
};

TEST_F(VeteransHeroes, LineUpOnlyAsTheRulesAllow) {
    // Six different heroes at positions 1 to 6. Count() is read before the new entry goes in, so
    // the first hero gets key 0 + 1 = 1.
    Map<int, std::int64_t> six;
    for (const auto& [key, hero] : Info().HeroInventory)
        if (six.Count() < 6)
            six.Set(six.Count() + 1, hero.InstanceID);
    // The same line-up goes to both kinds of party. Just the first row tells them apart: position
    // 19 will do for an infinite party but not for a normal one, while 20 is refused by both. The
    // last row uses formation 102, which the veteran does not own.
    const struct {
        PartyHeroInfo LineUp;
        ServerFailureType AsNormal, AsInfinite;
    } cases[] = {
        {{wedge, {{1, hood}, {19, dressed}}}, PartyInfoInvalid, Default},
        {{wedge, {{1, hood}, {20, dressed}}}, PartyInfoInvalid, PartyInfoInvalid},
        {{wedge, {{0, hood}}}, PartyInfoInvalid, PartyInfoInvalid},
        {{wedge, {}}, PartyInfoInvalid, PartyInfoInvalid},
        {{wedge, six}, PartyInfoInvalid, PartyInfoInvalid},
        {{wedge, {{1, hood}, {2, hood}}}, DuplicatedSelection, DuplicatedSelection},
        {{wedge, {{1, 12345}}}, NoHero, NoHero},
        {{wedge + 1, {{1, hood}}}, FormationNotFound, FormationNotFound},
    };
    for (const auto& [lineUp, asNormal, asInfinite] : cases) {
        EXPECT_EQ(Try("/party/add", lineUp), asNormal) << WriteJson(lineUp);
        EXPECT_EQ(Try("/infiniteparty/add", lineUp), asInfinite) << WriteJson(lineUp);
    }

    // With room for a single party, the first add below fills it and the second is refused. That
    // the first succeeds also shows that the infinite party accepted above takes up none of this
    // room.
    Edit([](AccountInfo& info) { info.maxpartysize = 1; });
    const PartyHeroInfo alone{wedge, {{1, hood}}};
    const std::int64_t id = Ask<PartyInfo>("/party/add", alone).InstanceID;
    EXPECT_EQ(Try("/party/add", alone), NotEnoughPartyCount);
    // The id belongs to a normal party, so it is not found among the infinite ones, although one
    // of those was accepted above.
    EXPECT_EQ(Try("/infiniteparty/updaterecent", id), Dungeon_NoParty);
    // A name of 25 characters is refused, and the six of "Wolves" pass.
    EXPECT_EQ(Try("/party/rename", PartyRenameRequestInfo{id, std::string(25, 'a')}), PartyInfoInvalid);
    EXPECT_EQ(Try("/party/rename", PartyRenameRequestInfo{id, "Wolves"}), Default);
    // The update carries no name, yet the answer still has the one given before: a new line-up
    // must not wipe it.
    EXPECT_EQ(Ask<PartyInfo>("/party/update", PartyInfo{id, wedge, {{2, dressed}}}).UserDefinedName,
              "Wolves");
}

TEST_F(VeteransHeroes, FormationsRiseForGoldUpToTheirLastLevel) {
    // Asked before the edit below, while formation 102 is not in the inventory.
    EXPECT_EQ(Try("/formation/levelup", wedge + 1), FormationNotFound);
    Edit([](AccountInfo& info) {
        // 799 gold does not pay for the wedge's next level. Formation 220 has no next level, and
        // that is reported as NoSpec even though the purse is just as short.
        info.gold = 799;
        info.FormationInventory = {wedge, 220};
    });
    EXPECT_EQ(Try("/formation/levelup", wedge), NotEnoughGold);
    EXPECT_EQ(Try("/formation/levelup", 220), NoSpec);
    // Neither refusal may have touched the list, its order included.
    EXPECT_EQ(Info().FormationInventory, (List<int>{wedge, 220}));
}

TEST_F(VeteransHeroes, WearWhatFitsAndPayToTakeItOff) {
    // Read before anything changes, since the swap below puts another piece into slot 0.
    const std::int64_t worn = Hero(dressed).EquipmentsPacked[0]->Id, spare = SpareId(blade);
    // The list of pieces goes by slot, the first entry being slot 0. The mace fits that slot but
    // not the hero's class, and the mail belongs in slot 1. The third piece is refused because
    // another hero is wearing it.
    EXPECT_EQ(Try("/item/equip", ItemEquipInfo{hood, {SpareId(mace)}}), ItemClassType);
    EXPECT_EQ(Try("/item/equip", ItemEquipInfo{hood, {SpareId(mail)}}), ItemSlotType);
    EXPECT_EQ(Try("/item/equip", ItemEquipInfo{hood, {worn}}), MaterialAlreadyOwnByHero);
    // Slot 0 exists but is empty on this hero, whereas slot 9 does not exist at all. The two cases
    // have different failures.
    EXPECT_EQ(Try("/item/unequip", ItemUnequipInfo{hood, 0}), NoTargetItem);
    EXPECT_EQ(Try("/item/unequip", ItemUnequipInfo{dressed, 9}), InvalidEquipSlotIndex);

    // One as rare takes its place for nothing.
    const std::int64_t gold = Info().gold;
    EXPECT_EQ(Try("/item/equip", ItemEquipInfo{dressed, {spare, 0, 0}}), Default);
    // A swap moves both pieces: the new one leaves the spares and the old one returns to them, so
    // nothing is lost or doubled.
    EXPECT_EQ(Hero(dressed).EquipmentsPacked[0]->Id, spare);
    EXPECT_TRUE(Info().EquipItemInventory.Contains(std::to_string(worn)));
    EXPECT_FALSE(Info().EquipItemInventory.Contains(std::to_string(spare)));
    EXPECT_EQ(Info().gold, gold);

    // Taking a piece off without a replacement costs 500 gold. As the swap was free, the amount
    // noted before it still serves for comparison.
    EXPECT_EQ(Try("/item/unequip", ItemUnequipInfo{dressed, 0}), Default);
    EXPECT_TRUE(Info().EquipItemInventory.Contains(std::to_string(spare)));
    EXPECT_EQ(Info().gold, gold - 500);
}

TEST_F(VeteransHeroes, ATicketTurnsOneIntoAnotherOfItsRank) {
    const auto turn = [&](std::int64_t id, const char* into) {
        return Try("/herotransform/transform", HeroTransformRequestInfo{id, into});
    };
    // The refusals come first because the successful change below uses up the ticket. The number
    // that ends a name is the form, so going from "_01" to "_02" is refused as a different
    // evolution level.
    EXPECT_EQ(turn(hood, "31_Wren_02"), HeroTransformNotSupportedHero);
    EXPECT_EQ(turn(huntsman, "38_Huntsman_01"), HeroTransformSameHero);
    EXPECT_EQ(turn(huntsman, "41_SnowQueen_01"), HeroTransformDifferentGrade);
    EXPECT_EQ(turn(huntsman, "13_Rumpel_02"), HeroTransformDifferentEvolutionLevel);
    const std::int64_t armour = SpareId(mail);
    // The mail goes into slot 1, and the 0 names no piece for slot 0. The outcome is not checked
    // here but shows below, where the armour has to come back.
    Try("/item/equip", ItemEquipInfo{huntsman, {0, armour}});

    const auto turned = Ask<HeroTransformResultInfo>("/herotransform/transform",
                                                     HeroTransformRequestInfo{huntsman, "13_Rumpel_01"});
    // The armour does not stay on the new hero: it is named in the answer, gone from slot 1 and
    // back among the spares.
    EXPECT_EQ(turned.UnequippedItems[0].Id, armour);
    EXPECT_TRUE(turned.ResultHero->EquipmentsPacked[1].IsMissing());
    // The hero keeps its instance id, so the old id now finds the new hero.
    EXPECT_EQ(Hero(huntsman).HeroSkill->ActiveSkillNames, (List<Text>{"Axe", "SpinningAxes"}));
    EXPECT_EQ(Hero(huntsman).CurrentLevel, 10);
    EXPECT_TRUE(Info().EquipItemInventory.Contains(std::to_string(armour)));
    EXPECT_FALSE(Info().HasLambertTransformTicket);
}

TEST_F(VeteransHeroes, ATicketIsGivenBackForKeysOnce) {
    const HeroTransformKeyReceiveRequestInfo request{huntsman};
    EXPECT_EQ(Ask<HeroTransformKeyReceiveResultInfo>("/herotransform/keyreceive", request).DungeonKeyReceived,
              10);
    EXPECT_EQ(Try("/herotransform/keyreceive", request), HeroTransformNoTicket);
    // The keys are counted in SummonPoint: 600 at the start and 10 for the ticket make 610. Paying
    // out the second request too would give 620.
    EXPECT_EQ(Info().SummonPoint, 600 + 10);
}

TEST_F(VeteransHeroes, OnlyOneThatWasHiredIsTheMascot) {
    EXPECT_EQ(Info().AccountMascot->SetID, 78);
    // The number is the one that starts a hero's name, such as 11 in "11_RedHood_02". Set and
    // grade must both match: 11 is refused with Grade2 and accepted with Grade1.
    EXPECT_EQ(Try("/account/setaccountmascot", AccountMascotInfo{13, HeroGrade::Grade3}), NotUnlocked);
    EXPECT_EQ(Try("/account/setaccountmascot", AccountMascotInfo{11, HeroGrade::Grade2}), NotUnlocked);
    EXPECT_EQ(Try("/account/setaccountmascot", AccountMascotInfo{11, HeroGrade::Grade1}), Default);
    EXPECT_EQ(Info().AccountMascot->SetID, 11);
}

TEST_F(VeteransHeroes, AreInTheAlbumFromTheirFirstFormOn) {
    const List<Text> album = Info().CollectedHeroSet;
    for (const char* const form : {"54_Alice_01", "54_Alice_02", "54_Alice_03"})
        EXPECT_TRUE(album.Contains(form)) << form;
    // Neither a later form nor a hero of another line may slip in.
    EXPECT_FALSE(album.Contains("54_Alice_04") || album.Contains("13_Rumpel_01"));
}

TEST_F(VeteransHeroes, GetMoreRoomForGemsUpToTheLimit) {
    // One step below the limit: the first extension goes from 490 to 500, and the second is
    // refused. The gems end at 2000 - 30 = 1970, so the refusal cost nothing.
    Edit([](AccountInfo& info) { info.invenSizeHero = 490; });
    const ExtendInventoryRequestInfo more{InventoryType::Hero};
    client.Value("/inventory/extend", WriteJson(more));
    EXPECT_EQ(Try("/inventory/extend", more), MaxInventorySpace);
    EXPECT_EQ(Info().gem, 2000 - 30);
    EXPECT_EQ(Ask<InventoryRefreshResultInfo>("/inventory/refreshinventory", InventoryType::Hero).InvenSize,
              500);
}

TEST_F(VeteransHeroes, TrainOneToAScarecrowForGoldAlone) {
    const std::string start = "/trainingroom/starttraining", complete = "/trainingroom/completetraining";
    using Start = TrainingRoomStartTrainingRequestInfo;
    using Complete = TrainingRoomCompleteTrainingRequestInfo;
    const std::int64_t queen = HeroId("41_SnowQueen_01");
    // Puts the huntsman at scarecrow 0. The checks that follow depend on this training still being
    // under way.
    EXPECT_EQ(Ask<HeroTrainingInfo>(start, Start{0, huntsman}).UsedStamina, 0);

    // The queen is free, so here the scarecrow is the obstacle. Two lines down it is the other way
    // round: scarecrow 1 is free but the huntsman is busy.
    EXPECT_EQ(Try(start, Start{0, queen}), TrainingRoom_BusyScareCrow);
    EXPECT_EQ(Try(start, Start{2, queen}), TrainingRoom_NoSpecForSuchLevel);
    EXPECT_EQ(Try(start, Start{1, huntsman}), BusyHero);
    EXPECT_EQ(Try(start, Start{1, hood}), InvalidHero); // at her highest level
    EXPECT_EQ(Try(complete, Complete{queen, 100}), TrainingRoom_EmptyScareCrow);
    EXPECT_EQ(Try(complete, Complete{huntsman, 0}), FinishTimeIsNotYetCome);
    // A hero in training counts as taken, which a nonzero OwnerPartyID marks.
    EXPECT_NE(Hero(huntsman).OwnerPartyID, 0);
}

TEST_F(VeteransHeroes, GrowOnlyAsTheTablesAllow) {
    const auto reinforce = [&](int level, const Map<int, int>& materials) {
        return Try("/trainingroom/reinforce", TrainingRoomReinforceRequestInfo{hood, level, materials});
    };
    EXPECT_EQ(reinforce(0, {}), TrainingRoom_InvalidReinforceLevel);
    EXPECT_EQ(reinforce(100, {}), TrainingRoom_InvalidReinforceLevel);
    // Level 2 takes two of material 7106, so one is refused. The entry {0, 0} in the next request
    // is an empty place and must not spoil it.
    EXPECT_EQ(reinforce(2, {{7106, 1}}), TrainingRoom_InvalidReinforceMaterialCount);
    EXPECT_EQ(reinforce(2, {{7106, 2}, {0, 0}}), Default);

    const auto teach = [&](std::int64_t teacher) {
        return Try("/trainingroom/skillenhance", TrainingRoomSkillEnhanceRequestInfo{hood, teacher});
    };
    const auto editHuntsman = [&](const std::function<void(HeroInfo&)>& change) {
        Edit([&](AccountInfo& info) { change(info.HeroInventory[std::to_string(huntsman)]); });
    };
    // A hero cannot teach herself, nor can one of another line teach her. This must run before the
    // edit below, which makes the huntsman a match.
    EXPECT_EQ(teach(hood), TrainingRoom_SkillEnhance_NoMatchingHero);
    EXPECT_EQ(teach(huntsman), TrainingRoom_SkillEnhance_NoMatchingHero);
    EXPECT_EQ(Try("/trainingroom/evolution", TrainingRoomEvolutionRequestInfo{huntsman}),
              TrainingRoom_Evolution_NotEnoughLevel);
    // Only the name and the lock change, so the id in huntsman still finds this hero. He now
    // matches, which leaves the lock as the reason for the refusal.
    editHuntsman([](HeroInfo& hero) {
        hero.UniqueName = "11_RedHood_01";
        hero.IsLocked = true;
    });
    EXPECT_EQ(teach(huntsman), TrainingRoom_HeroIsLocked);
    editHuntsman([](HeroInfo& hero) { hero.IsLocked = false; });
    EXPECT_EQ(teach(huntsman), Default); // an earlier stage of her line
}

} // namespace
} // namespace inn::server
