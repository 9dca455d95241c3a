// A list's sale mode, in which taps pick what is to be sold. The window owns it, begins and ends it, and
// shows its sum. It hears the list's taps for all its life, but acts on them only while it runs.
#pragma once

#include "engine/core/Bind.h"
#include "foundation/Names.h"
#include "items/lists/InventoryIconContext.h"

#include <functional>

namespace inn {

class ItemSaleController : public Tracked {
public:
    using Action = std::function<void()>;
    static constexpr float ListMargin = 250; // for the window's sale area

    virtual ~ItemSaleController() = default;

    std::int64_t SaleGold = 0; // by the list prices: the server adds its bonus
    bool IsRunning = false;
    bool HasPicks() const { return !selectedIconList.empty(); }
    Event<> StatusChanged; // it has begun or ended, or the picks have changed

    virtual void Begin() = 0;
    virtual void Clear() = 0; // ends it, and builds the list anew
    // Asks the player first. A refused sale keeps its picks.
    virtual void CheckItemsAndSaleItem(Action successCallback) = 0;
    void CancelSale(const Action& onCancel = {});

    static bool Filter(const ItemInstance& item); // what is listed meanwhile: nothing that a quest needs

    // --- Not used by the game yet
    void OnCancelSaleConfirmed(const Action& callback) { CancelSale(callback); }

protected:
    void SetCount(const ItemContext& context, int count); // how many of the entry are picked
    void DropPicks();
    Action Finish(Action successCallback); // calls it and ends the mode, if the window is still there

    std::vector<ItemContext> selectedIconList; // in the order in which they were picked
    int filterToken = 0;
};

} // namespace inn
