// The keywords of the inn, and the scripts that features start, in the rooms of the running game.
#include "engine/ui/Label.h"
#include "facilities/gameroom/GameRoomManager.h"
#include "facilities/store/StoreDataManager.h"
#include "heroes/HeroProcedure.h"
#include "items/ItemInventoryData.h"
#include "tactics/procedures/PointWalk.h"
#include "tests/game/tactics/ScriptedInnFixture.h"
#include "world/actors/HeroActorActionControl.h"
#include "world/population/HeroSpawnManager.h"

namespace inn {
namespace {

using enum LevelType;
// The script given with this interrupt does not start at once: the character first gets out of a
// doorway or off its seat.
constexpr auto escape = InterruptFlagType::EscapeToSafePosition;

class TacticsInTheInn : public ScriptedInnFixture {
protected:
    // Returns as soon as the character has been sent in, without waiting for its script, so that
    // several can be under way together.
    Ref<HeroActor> Enter(LevelType room, std::string_view script, int door,
                         std::string_view name = "11_RedHood_01") {
        const Ref<HeroActor> actor = Make(name);
        Room(room)->AddEnteringHeroFromDoor(*actor->HeroData, actor->HeroData->HeroSpec->BaseFoeType, script,
                                            door);
        return actor;
    }
    // Rooms lie at different places in the world, so positions are compared from the middle of the
    // room. The actor must be in a level.
    static float XOf(const HeroActor& actor) {
        return actor.Position().x - actor.ContainingLevel->LvRendering->Owner().Position().x;
    }
};

TEST_F(TacticsInTheInn, OneWhoIsCalledAwayGetsOutOfTheDoorwayFirst) {
    EnterInn();
    const auto lobby = Room(Lobby);
    const auto pub = Room(Pub);
    const auto hero = BringTo(*lobby);
    Do(*hero, {"Always MoveToLevel"}); // it has chosen none
    EXPECT_EQ(TakeReports().size(), 1u);

    Order(*hero, {"SelectLevel Pub MoveToLevel"});
    AdvanceUntil([&] { return hero->actorState->IsWalking(); });
    // The pub counts the hero as soon as it sets out, though it is still in the lobby. If it is
    // called away before it gets there, the place has to be given back.
    EXPECT_EQ(pub->CurrentPeopleCount(), 1);
    hero->Tactics->SetInterrupt(escape, "JustStay");
    AwaitEnd(*hero);
    EXPECT_TRUE(hero->ContainingLevel == lobby && hero->actorState->IsStanding());
    EXPECT_EQ(pub->CurrentPeopleCount(), 0);

    // The Stay without an end keeps the hero in the doorway, so that only the interrupt can bring
    // it to JustStay.
    Order(*hero, {"SelectLevel Pub MoveToLevel RUN", "Always Stay -1"});
    AdvanceUntil([&] { return std::abs(XOf(*hero)) > 7 && hero->actorState->IsStanding(); });
    EXPECT_FALSE(Holds(*hero, "IsInSight"));
    Frame();
    hero->Tactics->SetInterrupt(escape, "JustStay");
    AwaitEnd(*hero);
    // Called away from the doorway this time, it comes out on the pub's side, 4.25 from the
    // middle, and no longer counts in the lobby.
    EXPECT_EQ(hero->ContainingLevel, pub);
    EXPECT_NEAR(std::abs(XOf(*hero)), 4.25f, 0.01f);
    EXPECT_EQ(lobby->CurrentPeopleCount(), 0);

    // A full lobby is what tells the first two questions apart: SelectLevel respects the limit and
    // SelectLevelInForce does not.
    while (lobby->HasRoom())
        BringTo(*lobby);
    // The order matters, since a condition can leave something behind: HasDoor 2 is the last to
    // find a door, and MoveToDoor below goes there. Doors count from 1, so 0 fails just as 3 does
    // in a room with two.
    const std::pair<const char*, bool> questions[] = {{"SelectLevel Lobby", false},
                                                      {"SelectLevelInForce Lobby", true},
                                                      {"SelectLevelInForce PvP", false},
                                                      {"InLevel Pub", true},
                                                      {"HasDoor 2", true},
                                                      {"HasDoor 3", false},
                                                      {"HasDoor 0", false},
                                                      {"HasEmptyBed", false},
                                                      {"HasEmptyTargetChair 3", true},
                                                      {"HasEmptyTargetChair 4", false},
                                                      {"LevelStayInSLessThan 9", true},
                                                      {"LevelStayInSMoreThan 9", false}};
    for (const auto& [question, answer] : questions)
        EXPECT_EQ(Holds(*hero, question), answer) << question;
    Do(*hero, {"Always MoveToDoor RUN"}); // the last that was found
    EXPECT_NEAR(XOf(*hero), 8, 0.01f);
}

TEST_F(TacticsInTheInn, NobodyKeepsOrFreesASeatThatIsNotTheirs) {
    EnterInn();
    // A reference, so each later check sees who holds a seat at that moment.
    const auto& holders = Room(Pub)->LvRendering->GetFeature(LevelFeatureType::Sit)->EventStates;
    const auto first = BringTo(*Room(Pub));
    const auto second = BringTo(*Room(Pub));
    Do(*first, {"Always SitDownEx 1", "Always Drinking", "Always SitIdle"});
    // Tries a seat that is taken, one that does not exist, and the way to the taken one. None of
    // them may seat the second hero or change the holder.
    Do(*second, {"Always SitDownInTargetChair 1", "Always SitDownEx 4", "Always MoveToTargetChair 1"});
    EXPECT_TRUE(first->actorState->IsSat() && holders[1] == first && second->actorState->IsStanding());

    Order(*first, {"Always StandUpFromChair"}); // a new script frees the seat at once
    // Must come after the first hero's order, which frees the seat. The first is still getting up
    // when the second takes it, and must not clear the new holder when it is done.
    Order(*second, {"Always SitDownInTargetChair 1"});
    AwaitEnd(*first);
    EXPECT_EQ(holders[1], second);

    // The game room's seats have a keeper of their own.
    GameRoomManager& games = *Game().GameRoomManager;
    const auto casino = Room(GameRoom);
    // Leaves a single seat free, so whether the first hero holds one can be read from
    // IsExistEmptySit.
    for (int others = 0; others < 3; ++others)
        games.ReserveSit(*BringTo(*casino)->HeroData);
    casino->AddActor(*first, ActorFoeType::Friend);
    Order(*first, {"Always PlayGame"});
    AdvanceUntil([&] { return first->actorState->IsWalking(); });
    EXPECT_FALSE(games.IsExistEmptySit(*casino));
    // The seat was reserved while the hero was still walking there, so an interrupt on the way has
    // to give it back. Below, the same is asked of a game played to its end and of a hero who is
    // removed.
    first->Tactics->SetInterrupt(escape, "JustStay");
    AwaitEnd(*first);
    EXPECT_TRUE(games.IsExistEmptySit(*casino));
    Order(*first, {"Always PlayGame"});
    AdvanceUntil([&] { return first->actorState->IsSat(); });
    AwaitEnd(*first);
    EXPECT_TRUE(first->actorState->IsStanding() && games.IsExistEmptySit(*casino));
    games.ReserveSit(*first->HeroData);
    HeroProcedure::RemoveHeroActorOnly(*first->HeroData);
    EXPECT_TRUE(games.IsExistEmptySit(*casino));
}

TEST_F(TacticsInTheInn, TwoWhoBuyAtOnceTakeTwoPieces) {
    EnterInn();
    const auto shop = Room(Shop);
    std::vector<std::int64_t> pieces;
    for (const auto& [id, piece] : Stored().Info.EquipItemInventory.Copy())
        pieces.push_back(piece.Id);
    // Puts three pieces on sale on the server, beside a -1 that nobody can buy. The client learns
    // of it only through LoadFromServer below.
    Seed([&](server::Account& account) {
        account.Info.ConsignmentSaleInfo = Empty;
        account.Info.ConsignmentSaleInfo[std::to_string(shop->InstanceID)] = {
            .StoreId = shop->InstanceID, .ProductsOnSale = {-1, pieces.at(0), pieces.at(1), pieces.at(2)}};
    });
    StoreDataManager& stores = *Player().StoreDataManager;
    stores.LoadFromServer(Stored().Info);

    const HeroDataList buyers(Player().HeroManager->AllHiredHeroes.begin(),
                              Player().HeroManager->AllHiredHeroes.begin() + 2);
    for (const auto& buyer : buyers)
        Await(SceneObjects().HeroSpawnManager->SpawnHero(buyer, shop, false, false, ActorFoeType::Friend));
    // Both get their orders before either is awaited. In a single loop the second would start only
    // when the first was done, and the two could never reach for the same piece.
    for (const auto& buyer : buyers)
        Order(*buyer->Actor, {"CanBuyItem BuyItem"});
    for (const auto& buyer : buyers)
        AwaitEnd(*buyer->Actor);
    // The first two pieces are sold, one to each buyer, so the -1 and the third remain. If both
    // had taken the same one, two pieces would be left.
    EXPECT_EQ(stores.GetAllProductIdsOnSale(), (std::vector<std::int64_t>{-1, pieces[2]}));
    EXPECT_EQ(stores.GetConsignmentSaleInfo(shop->InstanceID).SoldOutProducts.Count(), 2);
    EXPECT_FALSE(Player().InventoryData->FindEquipmentItem(pieces[1]));
}

TEST_F(TacticsInTheInn, TheScriptsOfCutScenesBringEverybodyToTheirPlaces) {
    EnterInn();
    const auto evolving = Enter(TrainingRoom, "EvolutionHeroEntering", 1);
    AdvanceUntil([&] { return !Room(InnOwnerRoom)->NpcActors.empty(); });
    const auto broker = Room(InnOwnerRoom)->NpcActors.front(); // who comes by itself
    const auto mentor = Enter(Pub, "TutorialOskavineScene7", 0, "Oskavine_01");
    const auto stranger = Enter(Lobby, "UnhiredEntering", 1);
    // All four act at the same time, so the order in which they are awaited does not matter. Each
    // of their scripts has to end in JustStay.
    for (const auto& actor : {evolving, broker, mentor, stranger})
        AwaitEnd(*actor);
    EXPECT_TRUE(evolving->Status.IsEvolutionMoveDone() && XOf(*evolving) == 0 && XOf(*stranger) == 0);
    EXPECT_TRUE(broker->actorState->IsSat() && mentor->actorState->IsSat());

    broker->HeroData->StartTactics("MercenaryBrokerOpenGate");
    AdvanceUntil([&] { return broker->Tactics->Index == 1; });
    EXPECT_TRUE(broker->actorState->IsStanding() && broker->actionControl->IsPlaying("BattleCryLoop_01"));
    // Back to the script it began with, which makes it sit down again while the other two leave.
    broker->HeroData->StartTactics(broker->HeroData->HeroSpec->NPCTacticsOnInit);
    mentor->HeroData->StartTactics("TutorialOskavineLeavingScene7");
    evolving->HeroData->StartTactics("InnLeavingRun");
    // By the time the mentor is this far out, the evolving hero has left as well, and with its
    // actor gone the Ref is empty.
    AdvanceUntil([&] { return mentor->Position().x < -30; });
    EXPECT_TRUE(broker->actorState->IsSat() && !evolving);

    const auto left = Make();
    const auto right = Make();
    // Each has to know its partner before the scripts start, as they wait for each other.
    left->HeroData->genuineFunsionTarget = right->HeroData;
    right->HeroData->genuineFunsionTarget = left->HeroData;
    const auto fuse = [&](HeroActor& actor, std::string_view script) {
        Room(TrainingRoom)
            ->AddEnteringHeroFromPos(*actor.HeroData, ActorFoeType::Friend, script, {0, -100, 0}, {0, 0, 0});
    };
    fuse(*left, "GenuineFusionLeft");
    // Time enough for the left one to get ready. It must then stand still, since its partner has
    // not even entered.
    Advance(5);
    EXPECT_TRUE(left->Status.IsFusionReady() && left->actorState->IsStanding()); // it waits for the other
    fuse(*right, "GenuineFusionRight");
    AdvanceUntil([&] { return left->Status.IsFusionMoveBegun() && right->Status.IsFusionMoveBegun(); });
    // The right one is mirrored by a negative scale, so that the two face each other.
    EXPECT_TRUE(XOf(*left) < XOf(*right) && right->Owner().LocalScale().x < 0);

    left->HeroData->fusionIndex = 9;
    fuse(*left, "FusionLeft");
    fuse(*stranger, "FusionMain");
    AwaitEnd(*left);
    EXPECT_TRUE(left->actorState->type == HeroActorStateType::FusionL &&
                stranger->actorState->IsFusionMain());
}

TEST_F(TacticsInTheInn, OneWhoIsCalledToTheDungeonsLeavesItsChairAndTheInn) {
    EnterInn();
    const auto guest = BringTo(*Room(Pub));
    Do(*guest, {"Always SitDown", "Always ShowTemporalMessage 5 \"Not now, surely\""});
    const Ref<Object> message = Find("TemporalText(Clone)");
    // The comma within the quotes does not reach the label.
    EXPECT_EQ(message->GetInChildren<Label>()->Text, "Not now surely");

    guest->Tactics->SetInterrupt(escape, "PartyCalleeForBasement");
    std::shared_ptr<LevelData> last;
    // The comma operator notes the room at each step and then yields false, so only the guest's
    // disappearance ends the wait. By then it can no longer be asked where it was.
    AdvanceUntil([&] { return !guest || (last = guest->ContainingLevel, false); });
    EXPECT_EQ(last, Room(DungeonGate) ? Room(DungeonGate) : Room(Pub));
}

TEST_F(TacticsInTheInn, IntrudersRunThroughAndWorkersCarryUntilTheyAreFree) {
    EnterInn();
    const auto rat = Player().HeroManager->CreateHeroDataWithoutActor(
        "Rat_01", ClientConstants::GenerateTempID(), 1, 0, 0, {}, false, false);
    Await(SceneObjects().HeroSpawnManager->SpawnInnMonster(rat, Room(Pub), true, false));
    rat->StartTactics("InnSpawnMonster");
    float lastX = 0;
    // The same way of waiting: the last position noted before the rat's actor is gone shows that
    // it ran all the way to the door at -8.
    AdvanceUntil([&] { return !rat->Actor || (lastX = XOf(*rat->Actor), false); });
    EXPECT_NEAR(lastX, -8, 0.01f);

    const auto cook = Enter(Restaurant, "", 0);
    // Without a place in line the labour could not begin, so the test stops here instead of
    // waiting for it.
    ASSERT_TRUE(cook->ReserveLine());
    Order(*cook, {"Always DoRestaurantLabor"});
    AdvanceUntil([&] { return cook->actorState->type == HeroActorStateType::Work; });
    AwaitEnd(*cook); // it belongs to no party, and still gets out of the doorway
    // The same distance from the middle as for the hero who was called away in the first test,
    // here on the left side.
    EXPECT_NEAR(XOf(*cook), -4.25f, 0.1f);
    EXPECT_TRUE(cook->actorState->IsStanding() && !cook->HoldingProp);
}

} // namespace
} // namespace inn
