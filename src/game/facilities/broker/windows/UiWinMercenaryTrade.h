// The broker's windows: the choice of heroes for an offer, and what the trade has paid.
#pragma once

#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "items/lists/InventoryControllerHero.h"
#include "ui/windows/UiWindow.h"

namespace inn {

class StandardIconDefaultHolder;
struct MercenaryBrokerSpec;
struct MercenaryTradeResultInfo;

// Any number of idle heroes who are not locked. The cut-scene closes it.
class UiWinMercenaryTrade : public UiWindow {
public:
    static Ref<UiWinMercenaryTrade> Create(const MercenaryBrokerSpec& offer);

    Ref<Label> ClientName, DetailDescriptionLabel, HonorPointRewardValueLabel;
    Ref<InventoryControllerHero> HeroController;
    Ref<Sprite> SendButton; // grey while nobody is chosen

    void OnConfirmButtonClicked();
    void Refresh() override;

private:
    void SetCandidates();
    void OnHeroTapped(const HeroContext& entry, bool isLongPress);
    void CalculateAndRenderRewards();

    // --- From the button to the request, in this order
    std::string WhyTheyMustStay() const; // empty where they may go
    void CheckHeroRarity();
    void CheckHeroesAreInParty();
    void Send();

    const MercenaryBrokerSpec* tradeSpec = nullptr;
    ChosenHeroes selectedHeroList = Empty;
};

class UiWinMercenaryTradeResult : public UiWindow {
public:
    static Ref<UiWinMercenaryTradeResult> Create(const MercenaryTradeResultInfo& reward);

    Ref<Label> HonorPointReward, GemReward;
};

// What an offer pays, as icons: UI2/Window/MercenaryBroker/RewardIcons.
class UiWinMercenaryTradeRewardIconControl : public Component {
public:
    std::vector<Ref<StandardIconDefaultHolder>> RewardIcons; // honor points, gems, gold and stamina

    void Init(const MercenaryBrokerSpec& offer);

    // --- Not used by the game yet
    void ResetRewardCount(int honorPoint);
    void ResetRewardCount(int honorPoint, int gem, int gold, int stamina);
};

} // namespace inn
