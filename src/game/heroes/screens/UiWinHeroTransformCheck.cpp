/*
 * Settles a ticketed hero's offer in one of two ways, each decided by the server's reply: dungeon
 * keys, or another hero in its place. IsOffered tells whether to offer it at all, and Create fills
 * the window before showing it. Both button paths send a request whose reply handler changes the
 * local account, spends the ticket and shows a notification. That notification gets the function
 * from CloseThen, which hides this window and passes control to the caller's callback.
 */
#include "heroes/screens/UiWinHeroTransformCheck.h"

#include "app/GameInstance.h"
#include "app/account/PlayerData.h"
#include "data/constants/VornhollowConstants.h"
#include "data/items/ItemInstance.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "heroes/HeroData.h"
#include "heroes/HeroDataManager.h"
#include "heroes/HeroProcedure.h"
#include "heroes/parties/FormationDataManager.h"
#include "heroes/screens/HeroTexts.h"
#include "heroes/screens/collection/UiWinHeroSelection.h"
#include "items/ItemInventoryData.h"
#include "net/NetworkAPI.h"
#include "ui/dialogs/UiWinSimpleNotification.h"
#include "wire/Heroes.h"

namespace inn {

BINDABLE(UiWinHeroTransformCheck, UiWindow, MessageLabel, OnButtonClicked_KeyReceive,
         OnButtonClicked_Tranform);

namespace {

// Null for a line that has none.
bool* TicketFor(const HeroSpec& spec) {
    // The underscore is part of the prefix: a name starting with 38_ matches, one starting with
    // 380_ does not.
    const std::string_view name = spec.UniqueName;
    // The result points at the account's own flag, so UseTicket can clear through it what
    // IsOffered reads.
    AccountData& account = Player().AccountData;
    return name.starts_with("38_")   ? &account.HasLambertTransformTicket
           : name.starts_with("97_") ? &account.HasWrenTransformTicket
                                     : nullptr;
}

void UseTicket(const HeroData& hero) {
    if (bool* const hasTicket = TicketFor(*hero.HeroSpec))
        *hasTicket = false;
}

// The new hero has the old one's id, and its places in the parties.
std::shared_ptr<HeroData> Replace(HeroData& old, const HeroTransformResultInfo& result) {
    // Removal goes by id and the new hero arrives under the same id, so the old one must go first.
    // Removing after the creation would hit the new hero.
    HeroProcedure::RemoveHeroActorOnly(old);
    Player().HeroManager->RemoveHeroData(old.InstanceID);
    auto hero = Player().HeroManager->CreateHeroDataFromHeroInfo(*result.ResultHero, true);
    Player().FormationDataManager->UpdatePartyFromHeroEvolution(hero);
    for (const ItemInfo& item : result.UnequippedItems)
        Player().InventoryData->AddItem(ItemInstance::Unpack(item), false);
    return hero;
}

} // namespace

bool UiWinHeroTransformCheck::IsOffered(const HeroSpec& spec) {
    const bool* const hasTicket = TicketFor(spec);
    // The null test must precede the dereference. The last day itself still counts: with a limit
    // day of 20, 20 March 2021 passes and 21 March does not.
    return hasTicket && *hasTicket &&
           UTCDateTime::Today() <= UTCDateTime(2021, 3, VornhollowConstants.TransformLimitDay);
}

Ref<UiWinHeroTransformCheck> UiWinHeroTransformCheck::Create(std::shared_ptr<HeroData> sourceHeroData,
                                                             std::function<void()> transformedCallback,
                                                             std::function<void()> keyReceivedCallback) {
    const auto window = Push<UiWinHeroTransformCheck>("UI2/Window/HeroManagement/WinHeroTransformCheck");
    // Must not be null, as both button handlers read the hero unchecked.
    window->SourceHeroData = std::move(sourceHeroData);
    window->MessageLabel->Text =
        Format(ConstString.UI_HeroTransformDescLabel, VornhollowConstants.DungeonKeyCountByNotTransforming);
    window->TransformedCallback = std::move(transformedCallback);
    window->KeyReceivedCallback = std::move(keyReceivedCallback);
    window->Show();
    return window;
}

std::function<void()> UiWinHeroTransformCheck::CloseThen(std::function<void()> callback) {
    return Bind(this, [this, callback = std::move(callback)] {
        // Hiding comes first, so the callback runs with this window already hidden. The test is
        // needed because calling an empty std::function throws.
        Hide();
        if (callback)
            callback();
    });
}

void UiWinHeroTransformCheck::OnButtonClicked_KeyReceive() {
    Game().Network().HeroTransform.KeyReceive(
        {.HeroInstanceID = SourceHeroData->InstanceID},
        [hero = SourceHeroData,
         close = CloseThen(KeyReceivedCallback)](const HeroTransformKeyReceiveResultInfo& result) {
            // The amount comes from the reply, not from the constant shown in the message.
            Player().AccountData.SummonPoint += result.DungeonKeyReceived;
            UseTicket(*hero);
            UiWinSimpleNotification::CreateA1(
                Format(ConstString.UI_DungeonKeyReceivedFormat, result.DungeonKeyReceived), close);
        });
}

Routine UiWinHeroTransformCheck::ChooseAndTransform() {
    const HeroSpec& spec = *SourceHeroData->HeroSpec;
    const auto choice = std::make_shared<UiWinHeroSelection::Result>();
    // The hero's own name is excluded, so it cannot be turned into itself.
    UiWinHeroSelection::Create(
        UiWinHeroSelection::PortraitTypes::Cat1, ConstString.UI_HeroTransformTitleLabel,
        ConstString.UI_HeroTransformDialogLabel, ConstString.UI_HeroTransformDialogDesc, spec.Grade,
        spec.EvolutionLevel, {spec.UniqueName}, choice);
    // Both OK and every other way out set the flag; only OK leaves a hero in the result.
    co_await Until([choice] { return choice->isClosing; });
    if (!choice->SelectedHeroSpec)
        co_return;
    Game().Network().HeroTransform.Transform(
        {.HeroInstanceID = SourceHeroData->InstanceID,
         .TargetUniqueName = choice->SelectedHeroSpec->UniqueName},
        [old = SourceHeroData,
         close = CloseThen(TransformedCallback)](const HeroTransformResultInfo& result) {
            // The captured pointer keeps the old hero alive after Replace has taken it out of the
            // manager.
            UseTicket(*old);
            const std::string name = HeroTexts::Name(*Replace(*old, result)->HeroSpec);
            UiWinSimpleNotification::CreateA1(Format(ConstString.UI_HeroTransformResultFormat, name), close);
        });
}

} // namespace inn
