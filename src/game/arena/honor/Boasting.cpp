#include "arena/honor/Boasting.h"

#include "app/GameInstance.h"
#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "arena/honor/HallOfFame.h"
#include "arena/honor/WinnerIndicators.h"
#include "arena/windows/PlayerCards.h"
#include "constants/ClientConstants.h"
#include "data/SpecManagers.h"
#include "data/heroes/HeroSpecManager.h"
#include "data/items/ItemGenSpecManager.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "heroes/HeroData.h"
#include "heroes/HeroDataManager.h"
#include "heroes/HeroProcedure.h"
#include "heroes/screens/HeroTexts.h"
#include "net/NetworkAPI.h"
#include "quests/main/MainQuestDataManager.h"
#include "social/PlainText.h"
#include "ui/dialogs/UiWinSimpleNotification.h"
#include "world/actors/ActorControl.h"
#include "world/actors/HeroActor.h"
#include "world/levels/LevelDataManager.h"
#include "world/markers/HeadEvent.h"
#include "world/scene/LevelActor.h"

namespace inn {

BINDABLE(HonorSeatIndicator, ButtonIndicator, NameLabel);
BINDABLE(HonorArenaWinnerIndicator, HonorSeatIndicator);
BINDABLE(HonorArenaEmptyWinnerIndicator, HonorSeatIndicator);

namespace {

constexpr std::string_view host = "Oskavine_01";

// The story's first scene wants the room for itself.
bool HasStoryBegun() {
    const MainQuestDataManager& quests = *Player().MainQuestDataManager;
    return quests.CurrQuestIndex != 1 || quests.CurrentInstanceID != 0;
}

void SitCharacter(HeroActor& actor, LevelData& room) {
    const Ref<LevelFeatureSit> seats = room.LvRendering->GetFeature(LevelFeatureType::Sit);
    room.AddActor(actor, ActorFoeType::NPC, *seats->EventMains.at(0));
    seats->EventStates.at(0) = actor;
}

void AddButton(HeroActor& actor, ButtonIndicatorType type, std::string_view name) {
    As<HonorSeatIndicator>(*actor.TavernHeadEvent->ButtonIndicatorManager.Create(type))->SetName(name);
}

} // namespace

// --- The seat

void HonorArenaBoastingManager::SetWinnerCharacter() {
    Unseat();
    Game().Network().HonorArena.Status([](const ArenaStatusInfo& status) {
        if (status.HonorArenaSeasonIndex == Player().AccountData.HonorArenaSeasonIndoexOfMascotCharacter + 1)
            return Game().HonorArenaBoastingManager->Reseat();
        Game().Network().HonorArena.GetWinnerMascotCharacter([](const HonorArenaWinnerMascotInfo& mascot) {
            Player().AccountData.SetHonorArenaMascotInfo(mascot.CharacterUniqueName, mascot.SeasonIndex,
                                                         mascot.UserName);
            Game().HonorArenaBoastingManager->Reseat();
        });
    });
}

void HonorArenaBoastingManager::Unseat() {
    seating.Stop();
    if (const auto seated = std::exchange(heroData, {}))
        HeroProcedure::RemoveHero(*seated);
}

void HonorArenaBoastingManager::Reseat() {
    Unseat();
    seating = SceneObjects().ActorController->Start(
        Seat(Player().AccountData.HonorArenaWinnerMascotCharacterUniqueName));
}

Routine HonorArenaBoastingManager::Seat(Text mascot) {
    co_await Until(HasStoryBegun);
    const auto room = Player().LevelManager->FindLevel(LevelType::InnOwnerRoom);
    if (!room)
        co_return;
    const bool hasWinner = !mascot.IsEmpty() && Specs().HeroSpec->ContainsHeroSpecByName(mascot);
    heroData = Player().HeroManager->CreateHeroDataWithActor(hasWinner ? std::string_view(mascot) : host,
                                                             ClientConstants::GenerateTempID(), 1, 0, 0, {},
                                                             false, false);
    co_await Player().HeroManager->WaitForActorCreationgDone(heroData);

    HeroActor& actor = *heroData->Actor;
    SitCharacter(actor, *room);
    if (hasWinner) {
        actor.ChangeState(HeroActorStateType::Rank1SitLoop);
        AddButton(actor, ButtonIndicatorType::HonorArenaWinner, Player().AccountData.HonorArenaWinnerName);
    } else {
        actor.ChangeState(HeroActorStateType::Sit, HeroActorSitStartType::Loop);
        AddButton(actor, ButtonIndicatorType::HonorArenaEmptyWinner, HeroTexts::Name(*heroData->HeroSpec));
    }
}

void HonorArenaBoastingManager::ErasePersonality() const {
    if (heroData)
        const_cast<HeroSpec*>(heroData->HeroSpec)->Personality = "";
}

// --- Its buttons

void HonorSeatIndicator::SetName(std::string_view name) {
    NameLabel->Text = Format("<{0}>", PlainText(name));
    NameLabel->Depth = MainSprite->Depth;
}

void HonorArenaWinnerIndicator::OnClicked() {
    HonorWinners::AskForParty(Player().AccountData.HonorArenaSeasonIndoexOfMascotCharacter,
                              [](const HonorArenaRankerPartyInfo& winner) {
                                  UIWinPopUpHonorArenaWinnerInfo::Create(winner.UserName, winner.Mascot,
                                                                         winner.Party);
                              });
}

void HonorArenaEmptyWinnerIndicator::OnClicked() {
    UiWinSimpleNotification::CreateA1(ConstString.UI_HonorArena_EmptyWinner);
}

// --- The rune

void HonorArenaGrandSlamRuneShoppingManager::CheckSuperGrandSlamRuneToSell() {
    Player().AccountData.HasNewHonorArenaSuperGrandSlamRune ? TakeOfferFromAccount() : GetRuneInfo();
}

void HonorArenaGrandSlamRuneShoppingManager::GetRuneInfo() {
    RuneSpec = nullptr;
    Game().Network().HonorArena.GetSuperGrandSlamRune([](const HonorArenaSuperGrandSlamRuneInfo& rune) {
        Player().AccountData.SetHonorArenaRuneInfo(rune);
        Game().HonorArenaGrandSlamRuneShoppingManager->TakeOfferFromAccount();
    });
}

void HonorArenaGrandSlamRuneShoppingManager::TakeOfferFromAccount() {
    const AccountData& account = Player().AccountData;
    if (account.HasNewHonorArenaSuperGrandSlamRune)
        RuneSpec = Specs().ItemGenSpec->FindBaseSpec(account.HonorArenaSuperGrandSlamRuneUniqueIndex);
}

} // namespace inn
