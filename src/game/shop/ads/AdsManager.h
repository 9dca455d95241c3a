// Shows an advert, and says whether it was watched to its end. Both classes live in the main scene.
//
// Where no advert is ready, or the service reports an error, the caller hears nothing.
#pragma once

#include "app/platform/RewardVideos.h"

#include <functional>
#include <string>

namespace inn {

enum class RewardVideoType { Interstitial, RewardVideo };
using RewardVideoCallback = std::function<void(RewardVideoType, bool isWatched)>;

// Talks to the platform's service, and keeps fingers off the game meanwhile.
class RewardVideoAdapter : public Component, RewardVideos::Listener {
public:
    std::string GameId; // by which the service knows the game
    Ref<Object> ClickShield;

    void ShowRewardedVideo(RewardVideoType rvType, RewardVideoCallback callback);
    static bool IsRewardVideoReady(RewardVideoType rvType);
    static std::string_view GetPlacementId(RewardVideoType rvType);

    void OnStart() override;
    void OnDestroy() override;

private:
    void OnAdsReady(std::string_view placementId) override;
    void OnAdsError(std::string_view) override { ClickShield->SetActive(false); }
    void OnAdsStart(std::string_view) override {}
    void OnAdsFinish(std::string_view placementId, RewardVideos::Result result) override;

    RewardVideoType requestedType = RewardVideoType::RewardVideo;
    RewardVideoCallback requestedCallback;
};

class AdsManager : public Component {
public:
    Ref<inn::RewardVideoAdapter> RewardVideoAdapter;

    // Once the player has agreed.
    void ShowRewardVideo(std::string_view confirmMessage, RewardVideoType rvType,
                         RewardVideoCallback callback);
    void SelectAdNetworkAndShowRewardVideo(RewardVideoType rvType, RewardVideoCallback callback);
};

} // namespace inn
