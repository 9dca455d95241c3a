// Adverts that the player watches for a reward.
#pragma once

#include "engine/core/Component.h"
#include "engine/ui/Label.h"
#include "foundation/Names.h"

#include <string>
#include <string_view>
#include <vector>

namespace inn {

class RewardVideos {
public:
    enum class Result { Failed, Skipped, Finished };
    // It hears of a video in a later frame than the one that asked for it.
    class Listener {
    public:
        virtual ~Listener() = default;
        virtual void OnAdsReady(std::string_view placementId) = 0;
        virtual void OnAdsError(std::string_view message) = 0;
        virtual void OnAdsStart(std::string_view placementId) = 0;
        virtual void OnAdsFinish(std::string_view placementId, Result result) = 0;
    };

    virtual ~RewardVideos() = default;
    virtual void AddListener(Listener& listener) = 0; // until it is removed
    virtual void RemoveListener(Listener& listener) = 0;
    virtual void Initialize(std::string_view gameId, bool isTestMode) = 0;
    virtual bool IsReady(std::string_view placementId) const = 0;
    virtual void Show(std::string_view placementId) = 0;
};

// Shows a plain card for some seconds.
class LocalRewardVideos : public RewardVideos {
public:
    void AddListener(Listener& listener) override { Listeners.push_back(&listener); }
    void RemoveListener(Listener& listener) override { std::erase(Listeners, &listener); }
    void Initialize(std::string_view, bool) override { isInitialized = true; }
    bool IsReady(std::string_view placementId) const override {
        return isInitialized && !placementId.empty();
    }
    void Show(std::string_view placementId) override;

    std::vector<Listener*> Listeners;

private:
    bool isInitialized = false;
};

class LocalVideoCard : public Component {
public:
    Ref<Label> CountdownLabel;
    float Length = 5; // seconds

    Routine Play(const LocalRewardVideos* service, std::string placementId);
    void OnSkipClicked() { isSkipped = true; }

private:
    bool isSkipped = false;
};

} // namespace inn
