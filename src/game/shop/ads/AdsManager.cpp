#include "shop/ads/AdsManager.h"

#include "app/platform/PlatformServices.h"
#include "engine/core/Bindable.h"
#include "foundation/log/DebugQuorv.h"
#include "foundation/text/Format.h"
#include "ui/dialogs/UiWinSimpleConfirm.h"

namespace inn {

BINDABLE(RewardVideoAdapter, Component, GameId, ClickShield);
BINDABLE(AdsManager, Component, RewardVideoAdapter);

void AdsManager::ShowRewardVideo(std::string_view confirmMessage, RewardVideoType rvType,
                                 RewardVideoCallback callback) {
    UiWinSimpleConfirm::CreateB1(
        confirmMessage, Bind(this, [=, this] { SelectAdNetworkAndShowRewardVideo(rvType, callback); }));
}

void AdsManager::SelectAdNetworkAndShowRewardVideo(RewardVideoType rvType, RewardVideoCallback callback) {
    RewardVideoAdapter->ShowRewardedVideo(rvType, std::move(callback));
}

void RewardVideoAdapter::OnStart() {
    Services().RewardVideos->AddListener(*this);
    Services().RewardVideos->Initialize(GameId, false);
}

void RewardVideoAdapter::OnDestroy() { Services().RewardVideos->RemoveListener(*this); }

std::string_view RewardVideoAdapter::GetPlacementId(RewardVideoType rvType) {
    return rvType == RewardVideoType::RewardVideo ? "rewardedVideo" : "";
}

bool RewardVideoAdapter::IsRewardVideoReady(RewardVideoType rvType) {
    return Services().RewardVideos->IsReady(GetPlacementId(rvType));
}

void RewardVideoAdapter::ShowRewardedVideo(RewardVideoType rvType, RewardVideoCallback callback) {
    if (!IsRewardVideoReady(rvType))
        return DebugQuorv::Log("Rewarded video is not ready at the moment! Please try again later!");
    ClickShield->SetActive(true);
    Services().RewardVideos->Show(GetPlacementId(rvType));
    requestedType = rvType;
    requestedCallback = std::move(callback);
}

void RewardVideoAdapter::OnAdsReady(std::string_view placementId) {
    DebugQuorv::Log(Format("Ads ready: {0}", placementId));
}

void RewardVideoAdapter::OnAdsFinish(std::string_view, RewardVideos::Result result) {
    ClickShield->SetActive(false);
    switch (result) {
    case RewardVideos::Result::Failed:
        DebugQuorv::LogWarning("The ad did not finish due to an error.");
        break;
    case RewardVideos::Result::Skipped: DebugQuorv::Log("Ads Skipped"); break;
    case RewardVideos::Result::Finished: DebugQuorv::Log("Ads Fininshed"); break;
    }
    if (const RewardVideoCallback callback = requestedCallback)
        callback(requestedType, result == RewardVideos::Result::Finished);
}

} // namespace inn
