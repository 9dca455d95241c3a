// What a commission or a main quest has paid. The account gets its experience from these windows, as they are
// made; all else it has by then. The callback runs once, however they close.
#pragma once

#include "engine/ui/Label.h"
#include "items/Items.h"
#include "ui/windows/UiWindow.h"
#include "wire/Records.h"

#include <functional>
#include <memory>
#include <vector>

namespace inn {

class HeroData;
class StandardIconDefaultHolders;
class UiPlayerExpResult;

void ShowAmount(Label& label, int amount);

class UiWinPopUpPubResult : public UiWindow {
public:
    using Heroes = std::vector<std::shared_ptr<HeroData>>;

    Ref<StandardIconDefaultHolders> RewardIcons; // show the first rewards, as far as they go
    Ref<Label> NoItemLabel;
    Ref<UiPlayerExpResult> AccountExp;
    Ref<Label> GoldValue;
    std::function<void()> OkHandler;

    void OnOK() { Hide(); }
    void OnClosedEvent() override;

protected:
    void Present(int exp, const ItemList& items, const Heroes& heroes, std::function<void()> callback);
};

class UiWinPopUpPubSubQuestResult : public UiWinPopUpPubResult {
public:
    static Ref<UiWinPopUpPubSubQuestResult> Create(const CompletePubRequestResultInfo& info,
                                                   const ItemList& resultItems,
                                                   const Heroes& resultHeroes = {},
                                                   std::function<void()> callback = {});
    Ref<Object> Bonus;
    Ref<Label> BonusGoldValue;
};

class UiWinPopUpPubMainQuestResult : public UiWinPopUpPubResult {
public:
    static Ref<UiWinPopUpPubMainQuestResult> Create(const ClearMainQuestResultInfo& info,
                                                    const ItemList& resultItems, const Heroes& resultHeroes,
                                                    std::function<void()> callback);
    Ref<Label> GemValue, MileageValue;
};

} // namespace inn
