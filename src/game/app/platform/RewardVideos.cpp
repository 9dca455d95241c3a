/*
 * Shows a countdown card as the advert and tells the service's listeners of its start and end.
 * Show only creates the card and starts Play, which does the rest over time.
 */
#include "app/platform/RewardVideos.h"

#include "engine/core/Bindable.h"
#include "engine/core/Time.h"
#include "engine/templates/Template.h"
#include "engine/ui/Root.h"

#include <cmath>

namespace inn {

BINDABLE(LocalVideoCard, Component, CountdownLabel, Length, OnSkipClicked);

void LocalRewardVideos::Show(std::string_view placementId) {
    const auto card = Instantiate("UI2/LocalVideoCard", Root::All().front()->Owner())->Get<LocalVideoCard>();
    card->Start(card->Play(this, std::string(placementId)));
}

Routine LocalVideoCard::Play(const LocalRewardVideos* service, std::string placementId) {
    co_await NextFrame();
    // Goes through a copy, because a listener may add or remove itself when called, which would
    // upset a loop over the list itself.
    for (RewardVideos::Listener* listener : std::vector(service->Listeners))
        listener->OnAdsStart(placementId);
    for (float left = Length; left > 0 && !isSkipped; left -= 0.1f) {
        // Rounded up: 4.9 shows 5, and 0 is not shown.
        CountdownLabel->Text = std::to_string(std::lround(std::ceil(left)));
        co_await RealSeconds(0.1);
    }
    for (RewardVideos::Listener* listener : std::vector(service->Listeners))
        listener->OnAdsFinish(placementId,
                              isSkipped ? RewardVideos::Result::Skipped : RewardVideos::Result::Finished);
    Owner().Destroy();
}

} // namespace inn
