/*
 * Draws two kinds of rows: the notices the player can choose from, and the rewards of an event
 * with their condition, amount and picture. A notice row asks the UiWinNotice above it whether it
 * is the selected one and passes clicks up to it, so the selection lives in the window. Whether a
 * reward is earned is worked out from the account each time its row is filled.
 */
#include "social/notice/NoticeRows.h"

#include "app/GameInstance.h"
#include "app/account/PlayerData.h"
#include "app/assets/Textures.h"
#include "data/SpecManagers.h"
#include "data/constants/SharedConstants.h"
#include "data/formulas/Events.h"
#include "data/heroes/HeroSpecManager.h"
#include "data/items/ItemGenSpecManager.h"
#include "data/presentation/MenuSpecs.h"
#include "data/quests/EventSpecs.h"
#include "data/stages/StageSpecManagers.h"
#include "data/stages/StageSpecNameProcedure.h"
#include "data/tables/SpecItemStringNullChecker.h"
#include "data/texts/ConstString.h"
#include "data/texts/LangSpecManager.h"
#include "dungeons/progress/StageProgress.h"
#include "engine/core/Bindable.h"
#include "foundation/text/Format.h"
#include "social/notice/UiWinNotice.h"

namespace inn {

BINDABLE(UiWinNoticeItem, BaseListItem, TitleSprite, DecoSprite, DecoTexture, NameLabel, RemainTimeLabel,
         OnClicked);
BINDABLE(UiWinNoticeEventItem, BaseListItem, RewardSprite, RewardPicture, ConditionLabel, AmountLabel,
         CompleteMark);

namespace {

using Condition = EventRewardConditionType;

// Here ConditionCount is the index of a stage, not a number to reach. That holds only for
// ClearedScenarioDungeonIndex, so check the condition's type before calling this.
const StageSpec& StageOf(const EventRewardSpec& reward) {
    return Specs().ScenarioDungeonStageSpec->FindByIndex(reward.ConditionCount);
}

// These kinds are shown by a loaded picture and named in words; the rest have a sprite and a bare
// amount.
bool HasPicture(CostType type) {
    return type == CostType::Equipment || type == CostType::Hero || type == CostType::Rune;
}

std::string ConditionOf(const EventRewardSpec& reward) {
    const Text words = Specs().EventRewardLang->FindByName(reward.UiConditionID);
    // The text's placeholder takes a stage's name for a cleared stage, and the plain number
    // otherwise.
    return reward.ConditionType == Condition::ClearedScenarioDungeonIndex
               ? Format(words, StageSpecNameProcedure::FindUiName(StageOf(reward)))
               : Format(words, reward.ConditionCount);
}

std::string AmountOf(const EventRewardSpec& reward) {
    // An amount of 1500 without a picture reads "×1,500".
    if (!HasPicture(reward.RewardType))
        return Format("×{0:n0}", reward.RewardAmount);
    if (reward.RewardType == CostType::Hero)
        return Format(reward.RewardHonorHero ? "[FF0000]H.[-]{0} ×{1:n0}" : "{0} ×{1:n0}", ConstString.Hero,
                      reward.RewardAmount);
    // A random subcategory names no kind of item, so the text falls back to the reward's broader
    // type.
    const std::string kind = reward.RewardItemSubCategory == ItemSubCategory::Random
                                 ? ToText(reward.RewardType)
                                 : ToText(reward.RewardItemSubCategory);
    return Format("{0} ×{1:n0}", Specs().ItemKindLang->FindByName(kind), reward.RewardAmount);
}

} // namespace

// --- A notice

std::string UiWinNoticeItem::TitleOf(const NoticeSpec& notice) {
    const AccountData& account = Player().AccountData;
    // The event's own name comes first, in the account's language. The notice's title serves only
    // where that is empty.
    const Text name =
        CommonCalculator::GetEventName(account.EventInfo(), notice.EventType, account.AccountLang());
    return name.IsEmpty() ? Text(Specs().NoticeTitleLang->FindByName(notice.UiTitleNameID)) : name;
}

void UiWinNoticeItem::OnSetItemData(int, ListEntry data) {
    // An entry may come without a notice. Such a row hides its sprites and empties its labels
    // before returning, so nothing of an earlier entry is left.
    notice = data.As<Data>().Spec;
    // Has to follow the assignment above, as it compares the row's current notice with the
    // window's choice.
    ShowSelection();
    TitleSprite->Visible = DecoSprite->Visible = DecoTexture->Visible = notice != nullptr;
    NameLabel->Text = RemainTimeLabel->Text = "";
    if (!notice)
        return;
    TitleSprite->Name = notice->TitleSpriteName;
    DecoTexture->Picture = LoadTexture(notice->DecoTextureName);
    NameLabel->Text = TitleOf(*notice);
    // The smallest date means that there is no end to tell, and the label keeps the empty text set
    // above.
    if (const UTCDateTime end =
            CommonCalculator::EventEndTime(Player().AccountData.EventInfo(), notice->EventType);
        end != UTCDateTime::MinValue())
        RemainTimeLabel->Text =
            Format(ConstString.UI_EventDurationFormat, end.Month(), end.Day(), end.Hour(), end.Minute());
}

void UiWinNoticeItem::ShowSelection() {
    // An empty row is never selected; the check also keeps the null pointer from being followed.
    const bool isSelected = notice && Owner().GetInParents<UiWinNotice>()->IsSelected(*notice);
    Owner().Get<Sprite>()->Name = isSelected ? "ui_img_notice_button1" : "ui_img_notice_button2";
    DecoSprite->Name = isSelected ? "ui_img_notice_button1_deco" : "ui_img_notice_button2_deco";
}

void UiWinNoticeItem::OnClicked() {
    // Clicks on an empty row do nothing.
    if (notice)
        Owner().GetInParents<UiWinNotice>()->Select(*notice);
}

// --- A reward

bool UiWinNoticeEventItem::IsEarned(const EventRewardSpec& reward) {
    constexpr int growthPackage = SharedConstants::GrowthPackageCashShopSpecUniqueID;
    const AccountData& account = Player().AccountData;
    // Rewards for heroes at their highest level need no purchase, so they are decided before the
    // package is looked at.
    if (reward.EventType == LimitedEventType::HeroMaxLevel)
        return account.HeroMaxLevelCount >= reward.ConditionCount;
    // From here on nothing is earned without the growth package. A TavernLevel reward for level 10
    // stays open at account level 12 until the package is bought.
    if (!account.PackageProductPurchaseTime.Contains(growthPackage))
        return false;
    switch (reward.ConditionType) {
    // The purchase was already established above, so nothing is left to test.
    case Condition::PackagePurchased: return true;
    case Condition::ClearedScenarioDungeonIndex:
        return Game().StageClearInfoManager->IsCleared(StageOf(reward));
    case Condition::TavernLevel: return account.AccountLevel >= reward.ConditionCount;
    // A condition not listed here never counts as earned, so a new one needs its own case.
    default: return false;
    }
}

void UiWinNoticeEventItem::OnSetItemData(int, ListEntry data) {
    // Unlike a notice row, this one has no empty form: each entry must bring a RewardSpec.
    const EventRewardSpec& reward = *data.As<Data>().RewardSpec;
    ConditionLabel->Text = ConditionOf(reward);
    AmountLabel->Text = AmountOf(reward);
    CompleteMark->SetActive(IsEarned(reward));
    RewardPicture->Visible = HasPicture(reward.RewardType);
    // Just one of the two is visible, and only that one is filled below.
    RewardSprite->Visible = !RewardPicture->Visible;
    if (RewardPicture->Visible)
        ShowPicture(reward);
    else
        RewardSprite->Name = reward.RewardSpriteName;
}

// Tries the sources from the most specific on: a texture named for the reward, then the face of
// the named hero, then the icon of the item's base spec. The item is looked up only when both
// names are none.
void UiWinNoticeEventItem::ShowPicture(const EventRewardSpec& reward) {
    if (!SpecItemStringNullChecker::isNone(reward.RewardTextureName))
        RewardPicture->Picture = LoadTexture(reward.RewardTextureName);
    else if (!SpecItemStringNullChecker::isNone(reward.RewardHeroUniqueName))
        RewardPicture->Picture =
            LoadIcon(Specs().HeroSpec->FindByName(reward.RewardHeroUniqueName).FaceIconName);
    else if (const ItemGenBaseSpec* const item =
                 Specs().ItemGenSpec->FindBaseSpec(reward.RewardEquipUniqueIndex))
        RewardPicture->Picture = LoadIcon(item->IconName);
}

} // namespace inn
