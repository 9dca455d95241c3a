#include "items/lists/InventoryController.h"

#include "app/GameInstance.h"
#include "app/account/AccountProcedure.h"
#include "app/account/PlayerData.h"
#include "data/constants/VornhollowConstants.h"
#include "data/texts/ConstString.h"
#include "items/ItemInventoryData.h"
#include "items/payment/UiWinSimpleConfirmUse.h"
#include "net/NetworkAPI.h"
#include "ui/dialogs/UiWinSimpleConfirm.h"
#include "ui/dialogs/UiWinSimpleNotification.h"
#include "ui/icons/StandardIconHandler.h"

namespace inn {

namespace {

const Text& ExtensionQuestion(InventoryType type) {
    return type == InventoryType::Hero        ? ConstString.UI_InventoryExtendConfirmHero
           : type == InventoryType::Equipment ? ConstString.UI_InventoryExtendConfirmEquipment
                                              : ConstString.UI_InventoryExtendConfirmMiscItem;
}

void BuyExtension(InventoryType type, int cost, std::function<void()> onExtended) {
    if (!AccountProcedure::CanPay(CostType::Gem, cost)) {
        UiWinSimpleConfirm::CreateNotEnoughGemPopUp();
        return;
    }
    Game().Network().Inventory.Extend({.TargetInventoryType = type}, [=] {
        AccountProcedure::Pay(CostType::Gem, cost);
        Player().InventoryData->ExtendInventory(type);
        onExtended();
    });
}

void OfferExtension(InventoryType type, std::function<void()> onExtended) {
    if (Player().InventoryData->IsSizeMax(type)) {
        UiWinSimpleNotification::CreateA1(ConstString.UI_InventorySizeIsAlreadyMaxMsg);
        return;
    }
    const int cost = VornhollowConstants.InventoryExtendGemCost;
    UiWinSimpleConfirmUse::Create(CostType::Gem, cost,
                                  Format(ExtensionQuestion(type), VornhollowConstants.InventoryExtendedSize),
                                  [=] { BuyExtension(type, cost, onExtended); });
}

} // namespace

// --- Building

template <class Traits> auto InventoryController<Traits>::CurrentFilteringTypes() -> List<FilteringType> {
    if (currentFilteringTypes.IsMissing())
        currentFilteringTypes = {FilteringType::All};
    return currentFilteringTypes;
}

template <class Traits> void InventoryController<Traits>::ApplyFilters(std::vector<Entry>& entries) {
    Traits::ApplySelection(entries, CurrentFilteringTypes());
    std::erase_if(entries, [this](const Entry& entry) { return entry && !this->Filter.Accepts(*entry); });
}

template <class Traits> void InventoryController<Traits>::SetInvenSizeText(int invenSize, int itemCount) {
    if (!InvenSize)
        return;
    InvenSize->Text = Format(itemCount > invenSize ? ConstString.UI_InventorySizeOver_FormatText
                                                   : ConstString.UI_InventorySizeDefault_FormatText,
                             itemCount);
    InvenSizeMax->Text = std::to_string(invenSize);
}

template <class Traits> void InventoryController<Traits>::ShowEntries(const std::vector<Entry>& sorted,
                                                                      int capacity, bool resetScroll) {
    if (EmptyLabel)
        EmptyLabel->Owner().SetActive(sorted.empty());
    const auto setUp = Bind(this, [this](Icon& icon) {
        icon.Clicked += Bind(this, &InventoryController::OnIconClicked);
        SetUpIcon(icon); // NOLINT(clang-analyzer-core.CallAndMessage): Bind asks whether `this` is null
    });

    IconDataList.clear();
    List<typename Row::Data> rows = Empty;
    std::span<const Entry> rest = sorted;
    for (int room = IsInventory ? capacity : 0; !rest.empty() || room > 0; room -= Row::IconCountInRow) {
        auto row = Row::Data::BuildFrom(rest, room < 1);
        row.SetUpIcon = setUp;
        IconDataList.insert(IconDataList.end(), row.IconDataList.begin(), row.IconDataList.end());
        rows.Add(std::move(row));
    }
    ListContents->SetData(rows, resetScroll);
}

template <class Traits> void InventoryController<Traits>::Clear() {
    ListContents->SetMargin(0); // a list without rows would keep it
    ListContents->SetData({}, true);
}

// --- Entries

template <class Traits> auto InventoryController<Traits>::FindContext(const Entry& entry) const -> Context {
    const auto found =
        std::ranges::find(IconDataList, entry, [](const Context& context) { return context->TargetData; });
    return found == IconDataList.end() ? nullptr : *found;
}

template <class Traits> auto InventoryController<Traits>::FindIcon(const Entry& entry) const -> Ref<Icon> {
    for (const Ref<BaseListItem>& row : ListContents->getItemList())
        for (const Ref<Icon>& icon : static_cast<Row&>(*row).Icons)
            if (icon->CurrentIconContext && icon->CurrentIconContext->TargetData == entry)
                return icon;
    return {};
}

template <class Traits> void InventoryController<Traits>::Redraw(const Entry& entry) {
    const Ref<Icon> icon = FindIcon(entry);
    if (!icon)
        return;
    const auto before = *icon->CurrentIconContext; // drawing writes the icon's own colour back
    icon->IconHandler->UpdateFrom(entry);
    *icon->CurrentIconContext = before;
}

template <class Traits> void InventoryController<Traits>::OnIconClicked(Icon& icon, bool isLongPress) {
    if (Clicked.IsEmpty())
        icon.IconHandler->OpenDetails();
    else if (const Context context = icon.CurrentIconContext) // a copy, since a listener may rebuild the list
        Clicked(context, isLongPress);
}

template <class Traits> void InventoryController<Traits>::OnClickedExtendInventorySize() {
    OfferExtension(Traits::Inventory, Bind(this, &InventoryController::ShowWholeInventory));
}

template class InventoryController<EquipListTraits>;
template class InventoryController<MiscListTraits>;
template class InventoryController<HeroListTraits>;

} // namespace inn
