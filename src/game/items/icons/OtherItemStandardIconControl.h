// What a standard icon shows of a currency, or of any picture by its name.
#pragma once

#include "engine/ui/PictureWidget.h"
#include "ui/icons/StandardIconHandler.h"

namespace inn {

class OtherItemStandardIconControl : public StandardIconPart {
public:
    Ref<PictureWidget> MainOtherIconTexture;
    Ref<Sprite> MainOtherIconSprite, FrameSprite, GlowSprite;
    Ref<Label> CountLabel, CountLabelBottom;

    void UpdateFromGold(int count);
    void UpdateFromGem(int count);
    void UpdateFromMileage(int count);
    void UpdateFromStamina(int count);
    void UpdateFromFriendshipPoint(int count);
    void UpdateFromMimicCoin(int count);
    void UpdateFromGuildPoint(int count);

    // The same without a number.
    void UpdateFromGoldAsReward() { AsReward(&OtherItemStandardIconControl::UpdateFromGold); }
    void UpdateFromGemAsReward() { AsReward(&OtherItemStandardIconControl::UpdateFromGem); }
    void UpdateFromMileageAsReward() { AsReward(&OtherItemStandardIconControl::UpdateFromMileage); }
    void UpdateFromStaminaAsReward() { AsReward(&OtherItemStandardIconControl::UpdateFromStamina); }

    void UpdateFromTextureName(std::string textureName); // a guild's logo or a country's flag
    void UpdateFromGuildRaidGachaReward(int count, std::string textureName); // 0 shows no number
    const std::string& CurrentTextureName() const { return currentTextureName; }

    void ChangeShowType(ItemCountShowLocationType type);
    void Clear();
    void Clear(HandlerType handlerType);

    // --- Not used by the game yet
    void UpdateFromGuildPointAsReward() { AsReward(&OtherItemStandardIconControl::UpdateFromGuildPoint); }

private:
    void TakeOver(HandlerType handlerType, int newCount, ItemCountShowLocationType countPlace);
    void ShowCurrency(HandlerType handlerType, std::string_view spriteName, int amount);
    void ShowTexture(std::string textureName, bool isKnown);
    void AsReward(void (OtherItemStandardIconControl::*show)(int));
    void EmptyCountLabels();

    int count = 0;
    std::string currentTextureName;
};

} // namespace inn
