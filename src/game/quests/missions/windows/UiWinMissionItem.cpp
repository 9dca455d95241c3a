#include "quests/missions/windows/UiWinMissionItem.h"

#include "app/GameInstance.h"
#include "app/Telling.h"
#include "app/account/AccountProcedure.h"
#include "app/account/PlayerData.h"
#include "app/assets/Textures.h"
#include "app/platform/UiWinReviewRequest.h"
#include "constants/Names.h"
#include "constants/Numbers.h"
#include "data/SpecManagers.h"
#include "data/heroes/HeroSpecManager.h"
#include "data/items/ItemGenSpecManager.h"
#include "data/quests/QuestSpec.h"
#include "data/stages/StageSpecManagers.h"
#include "data/stages/StageSpecNameProcedure.h"
#include "data/texts/ConstString.h"
#include "data/texts/LangSpecManager.h"
#include "engine/core/Bindable.h"
#include "items/windows/ItemDetailWindows.h"
#include "net/NetworkAPI.h"
#include "quests/QuestStanding.h"
#include "quests/missions/MissionManager.h"
#include "shop/GoodsGainedWindows.h"
#include "shop/gacha/GachaResultWindows.h"
#include "social/chat/Chat.h"
#include "ui/dialogs/WinAmountOfGoodsGained.h"
#include "wire/Quests.h"

#include <algorithm>

namespace inn {

BINDABLE(UiWinMissionItem, BaseListItem, MissionTitle, MissionText, RewardTypeSprite, RewardValueLabel,
         ProgressBar, ProgressLabel, RewardButtonSprite, CompletedArea, ReceivedFader,
         OnButtonClicked_ReceiveReward);
BINDABLE(UiWinAchievementItem, UiWinMissionItem, AchievementLevelIcon, Score, ItemIconTexture);

namespace {

std::string_view IconOf(QuestRewardTypes reward) {
    switch (reward) {
    case QuestRewardTypes::Gold: return ClientConstants::UI_SpriteName_CoinIcon;
    case QuestRewardTypes::Gem: return ClientConstants::UI_SpriteName_GemIcon;
    case QuestRewardTypes::Mileage: return ClientConstants::UI_SpriteName_MileageIcon;
    case QuestRewardTypes::Stamina: return ClientConstants::UI_SpriteName_Stamina;
    case QuestRewardTypes::Hero:
    case QuestRewardTypes::RandomHero: return "ui_icn_mail_hero";
    case QuestRewardTypes::Equipment:
    case QuestRewardTypes::RandomEquipment: return "ui_icn_mail_equip";
    default: return "ui_icn_mail_misc";
    }
}

void PayReward(const QuestRewardInfo& reward, QuestTypes type) {
    const int amount = reward.RewardAmount;
    const auto item = [&reward] { return ReceiveItem(*reward.RewardItem); };
    switch (reward.RewardType) {
    case CostType::Gold: AccountProcedure::IncreaseGold(amount, true); break;
    case CostType::Gem: AccountProcedure::IncreaseGem(amount); break;
    case CostType::Mileage: AccountProcedure::IncreaseMileage(amount); break;
    case CostType::Stamina: AccountProcedure::IncreaseStamina(amount); break;
    case CostType::Equipment: UiWinPopUpEquipDetail::Create(item()); return;
    case CostType::Consumable:
        if (type == QuestTypes::Achievement)
            UIWinPopUpLuckyShopGoodsGained::Create(item());
        else
            UiWinPopUpConsumableDetail::Create(item());
        return;
    case CostType::Hero:
        UiWinPopUpCashShopHeroGachaResult::Present({ReceiveHero(*reward.RewardHero)});
        if (const HeroSpec& hero = Specs().HeroSpec->FindByName(reward.RewardHero->UniqueName);
            hero.Grade >= HeroGrade::Grade5)
            Game().Chat->GeneralChannel.NoticeTakedHero(hero, ClientConstants::LocationAchievement);
        return;
    default: return;
    }
    WinAmountOfGoodsGained::Create(ConstString.UI_SellItem_Result, reward.RewardType, amount);
}

} // namespace

bool UiWinMissionItem::Data::CanBeCollected() const {
    return !AlreadyCleared && CurrentValue >= Spec->ClearValue;
}

bool UiWinMissionItem::SortComparer(const Data& a, const Data& b) {
    const auto place = [](const Data& row) {
        return std::tuple(row.AlreadyCleared, !row.CanBeCollected(), row.Spec->Id);
    };
    return place(a) < place(b);
}

// --- A mission

void UiWinMissionItem::OnSetItemData(int, ListEntry data) {
    ConnectedData = data.As<Data>();
    const QuestSpec& spec = *ConnectedData.Spec;
    const bool isRewarded = ConnectedData.AlreadyCleared;
    RewardTypeSprite->Name = IconOf(spec.RewardType);
    RewardValueLabel->Text = Format("{0:#,##0}", spec.RewardAmount);
    RewardButtonSprite->Name = ConnectedData.CanBeCollected() ? ClientConstants::ActivatedButtonSpriteName2
                                                              : ClientConstants::DeactivatedButtonSpriteName;
    CompletedArea->SetActive(isRewarded);
    if (ReceivedFader)
        ReceivedFader->SetActive(isRewarded);
    ShowProgress(isRewarded ? spec.ClearValue : std::min(ConnectedData.CurrentValue, spec.ClearValue),
                 spec.ClearValue);
    ShowTask();
}

void UiWinMissionItem::ShowProgress(int value, int goal) {
    ProgressLabel->Text = Format("{0:n0}/{1:n0}", value, goal);
    ProgressBar->Value = value >= goal ? 1 : static_cast<float>(value) / static_cast<float>(goal);
}

// "[Title] What to do"
void UiWinMissionItem::ShowTask() {
    const QuestSpec& spec = *ConnectedData.Spec;
    const std::string text = Specs().QuestMissionTextLang->FindByName(spec.MissionTextID);
    const std::size_t titleLength = text.find(']') + 1; // 0 without a title
    MissionTitle->Text = text.substr(0, titleLength);
    MissionText->Text =
        Format(text.substr(std::min(text.find_first_not_of(' ', titleLength), text.size())), spec.ClearValue);
}

void UiWinMissionItem::OnButtonClicked_ReceiveReward() {
    if (!ConnectedData.CanBeCollected())
        return;
    const QuestSpec& spec = *ConnectedData.Spec;
    const auto rewarded = [&spec, refresh = ConnectedData.RefreshAction](const QuestRewardInfo& reward) {
        Player().MissionManager->ClearQuest(spec);
        refresh();
        if (spec.Type == QuestTypes::Achievement &&
            spec.MissionType == QuestMissionTypes::ClearedMainQuestIndex)
            UiWinReviewRequest::CreateReviewPopup();
        PayReward(reward, spec.Type);
    };
    Game().Network().Quest.Clear(
        {.QuestId = spec.Id}, rewarded,
        Telling({{ServerFailureType::NotEnoughValue, ConstString.UI_QuestNotEnoughValue}}));
}

// --- An achievement

void UiWinAchievementItem::ShowTask() {
    const QuestSpec& spec = *ConnectedData.Spec;
    AchievementLevelIcon->Name = spec.TrophyType;
    MissionTitle->Text = Specs().QuestAchievementTitleLang->FindByName(spec.AchieveTitleID);
    Score->Text = Format("{0:n0}", spec.AchievePoint);
    const std::string format = Specs().QuestMissionTextLang->FindByName(spec.MissionTextID);
    if (spec.MissionType == QuestMissionTypes::ClearedScenarioDungeonStageIndex)
        ShowStageToClear(format);
    else
        MissionText->Text = Format(format, spec.ClearValue);

    const ItemGenBaseSpec* const item = spec.RewardType == QuestRewardTypes::ConsumableItem
                                            ? Specs().ItemGenSpec->FindBaseSpec(spec.RewardItemID)
                                            : nullptr;
    RewardTypeSprite->Owner().SetActive(!item);
    ItemIconTexture->Owner().SetActive(item);
    if (item)
        ItemIconTexture->Picture = LoadIcon(item->IconName);
}

void UiWinAchievementItem::ShowStageToClear(const std::string& format) {
    constexpr int stagesInDifficulty = 15;
    const int index = ConnectedData.Spec->ClearValue;
    MissionText->Text = Format(
        format, StageSpecNameProcedure::FindUiName(Specs().ScenarioDungeonStageSpec->FindByIndex(index)),
        (index - 1) / ClientConstants::StageCountInDungeon + 1, (index - 1) % stagesInDifficulty + 1);
    ShowProgress(ConnectedData.AlreadyCleared || ConnectedData.CanBeCollected(), 1);
}

} // namespace inn
