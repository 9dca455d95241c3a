#include "items/icons/OtherItemStandardIconControl.h"

#include "app/assets/Textures.h"
#include "constants/Names.h"
#include "engine/core/Bindable.h"
#include "foundation/text/Format.h"
#include "foundation/text/Unicode.h"
#include "items/ItemSpriteNames.h"

namespace inn {

BINDABLE(OtherItemStandardIconControl, StandardIconPart, MainOtherIconTexture, MainOtherIconSprite,
         FrameSprite, GlowSprite, CountLabel, CountLabelBottom);

using Control = OtherItemStandardIconControl;
using namespace ClientConstants;

void Control::UpdateFromGold(int amount) { ShowCurrency(HandlerType::Gold, UI_SpriteName_CoinIcon, amount); }
void Control::UpdateFromGem(int amount) { ShowCurrency(HandlerType::Gem, UI_SpriteName_GemIcon, amount); }
void Control::UpdateFromMileage(int amount) {
    ShowCurrency(HandlerType::Mileage, UI_SpriteName_MileageIcon, amount);
}
void Control::UpdateFromStamina(int amount) {
    ShowCurrency(HandlerType::Stamina, UI_SpriteName_Stamina, amount);
}
void Control::UpdateFromMimicCoin(int amount) {
    ShowCurrency(HandlerType::MimicCoin, UI_SpriteName_MimicCoinIcon, amount);
}
void Control::UpdateFromGuildPoint(int amount) {
    ShowCurrency(HandlerType::Other, UI_SpriteName_GuildPoint, amount);
}
void Control::UpdateFromFriendshipPoint(int amount) {
    ShowCurrency(HandlerType::FriendshipPoint, UI_SpriteName_FriendshipPoint, amount);
}

void Control::UpdateFromTextureName(std::string textureName) {
    TakeOver(HandlerType::Other, 0, ItemCountShowLocationType::Hide);
    const std::string name = ToLower(textureName);
    ShowTexture(std::move(textureName),
                name.find("guildlogo") != name.npos || name.find("countryflag") != name.npos);
}

void Control::UpdateFromGuildRaidGachaReward(int amount, std::string textureName) {
    TakeOver(HandlerType::Stamina, amount, ItemCountShowLocationType::CenterBottom);
    ShowTexture(std::move(textureName), true);
    if (amount == 0)
        EmptyCountLabels();
}

void Control::ChangeShowType(ItemCountShowLocationType type) {
    BaseIcon().SetItemCountLocationType(type);
    HideAll(CountLabel, CountLabelBottom);
    if (type == ItemCountShowLocationType::CenterBottom)
        ShowText(*CountLabelBottom, Format("{0:n0}", count));
    else if (type == ItemCountShowLocationType::Normal)
        ShowText(*CountLabel, Format("{0:n0}", count));
}

void Control::Clear() {
    currentTextureName.clear();
    BaseIcon().ShowBaseIcon();
    BaseIcon().ShowContents();
    HideAll(MainOtherIconTexture, MainOtherIconSprite, FrameSprite, GlowSprite, CountLabel, CountLabelBottom);
}

void Control::Clear(HandlerType handlerType) {
    BaseIcon().SetIconType(handlerType);
    Clear();
}

void Control::TakeOver(HandlerType handlerType, int newCount, ItemCountShowLocationType countPlace) {
    count = newCount;
    Clear(handlerType);
    BaseIcon().HideBaseIcon();
    ShowSprite(*FrameSprite, IconImageNameProcedure::NormalIconFrameName(1));
    ShowSprite(*GlowSprite, IconImageNameProcedure::NormalGlowImageName(1));
    ChangeShowType(countPlace);
}

void Control::ShowCurrency(HandlerType handlerType, std::string_view spriteName, int amount) {
    TakeOver(handlerType, amount, ItemCountShowLocationType::CenterBottom);
    ShowSprite(*MainOtherIconSprite, std::string(spriteName));
}

void Control::ShowTexture(std::string textureName, bool isKnown) {
    currentTextureName = std::move(textureName);
    MainOtherIconTexture->Picture = isKnown ? LoadIcon(currentTextureName) : nullptr;
    MainOtherIconTexture->Owner().SetActive(true);
}

void Control::AsReward(void (Control::*show)(int)) {
    (this->*show)(0);
    EmptyCountLabels();
}

void Control::EmptyCountLabels() { CountLabel->Text = CountLabelBottom->Text = ""; }

} // namespace inn
