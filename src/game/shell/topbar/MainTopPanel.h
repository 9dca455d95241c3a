// The bar at the top of the main screen: who plays, what there is to spend, and where to get more. Of honor
// points, mimic coins and guild points it shows one.
//
// It is inactive until the game is ready for the player.
#pragma once

#include "app/account/StaminaCounter.h"
#include "engine/core/Component.h"
#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "foundation/Names.h"

#include <cstdint>

namespace inn {

class ChatUIController;
class EmergencyRequestController;

class MainTopPanel : public Component {
public:
    static inline Ref<MainTopPanel> Instance; // the running scene's

    Ref<Sprite> BackgroundSprite;
    Ref<Label> AccountNameLabel;
    Ref<inn::StaminaCounter> StaminaCounter;
    Ref<Object> HonorPointGroup;
    Ref<Object> MimicCoinGroup;
    Ref<Object> GuildPointGroup;
    Ref<EmergencyRequestController> EmergencyController;
    Ref<ChatUIController> ChatBar;

    std::int64_t RealGuildPoint = 0; // as the guild last told
    std::int64_t RealGuildToken = 0;
    bool LockButtons = false; // nothing can be bought

    void ShowHonorPoint() { ShowOnly(HonorPointGroup); }
    void ShowMimicCoin() { ShowOnly(MimicCoinGroup); }
    void ShowGuildPoint() { ShowOnly(GuildPointGroup); }
    void SetGuildPoint(std::int64_t point) { RealGuildPoint = point; }
    void SetGuildToken(std::int64_t point) { RealGuildToken = point; }
    void SetShowChatBar(bool isShown);
    static void ShowCannotClickNotificationForTutorial();
    int GetUiHeight() const; // what it takes of the screen

    void OnBuyGoldClicked();
    void OnBuyGemClicked();
    void OnEnterCashShop() { OnBuyGemClicked(); }
    void OnBuyStaminaClicked();

    void OnStart() override;

private:
    void ShowOnly(const Ref<Object>& group);
    void ShowAccountName();
};

} // namespace inn
