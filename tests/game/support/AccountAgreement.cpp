#include "tests/game/support/AccountAgreement.h"

#include "app/account/PlayerData.h"
#include "data/items/ItemInstance.h"
#include "items/ItemInventoryData.h"

#include <map>

namespace inn {

namespace {

// Values by name, as either side has them. What only one side names is "missing" on the other.
class Ledger {
public:
    template <class T> void Client(const std::string& name, const T& value) {
        Row(name).OnClient = Show(value);
    }
    template <class T> void Server(const std::string& name, const T& value) {
        Row(name).OnServer = Show(value);
    }
    template <class T, class U> void Both(const std::string& name, const T& onClient, const U& onServer) {
        Client(name, onClient);
        Server(name, onServer);
    }

    std::vector<Disagreement> Differences() const {
        std::vector<Disagreement> differences;
        for (const auto& [name, row] : rows)
            if (row.OnClient != row.OnServer)
                differences.push_back(row);
        return differences;
    }

private:
    template <class T> static std::string Show(const T& value) { return Format("{0}", value); }
    Disagreement& Row(const std::string& name) {
        return rows.try_emplace(name, Disagreement{name, "missing", "missing"}).first->second;
    }

    std::map<std::string, Disagreement> rows;
};

void EnterAccount(Ledger& ledger, const AccountInfo& stored) {
    const AccountData& account = Player().AccountData;
    ledger.Both("name", account.UserName(), stored.name);
    ledger.Both("level", account.AccountLevel, stored.level);
    ledger.Both("experience", account.AccountExp, stored.exp);
    ledger.Both("stamina", account.Stamina, stored.stamina);
    ledger.Both("gold", account.GoldCount, stored.gold);
    ledger.Both("gems", account.GemCount, stored.gem);
    ledger.Both("paid gold", account.ChargedGoldCount, stored.paidgold);
    ledger.Both("paid gems", account.ChargedGemCount, stored.paidgem);
    ledger.Both("mileage", account.Mileage, stored.mileage);
    ledger.Both("medals", account.GameRoomMedal, stored.gameroommedal);
    ledger.Both("infinite coins", account.InfiniteCoinAmount, stored.infiniteCoin);
    ledger.Both("advent points", account.AdventPoint, stored.adventpoint);
    ledger.Both("summon points", account.SummonPoint, stored.SummonPoint);
    ledger.Both("sizes/heroes", account.HeroInventorySize, stored.invenSizeHero);
    ledger.Both("sizes/equipment", account.EquipItemInventorySize, stored.invensizeequip);
    ledger.Both("sizes/items", account.MiscItemInventorySize, stored.invensizematerial);
}

// TODO(heroes): heroes with level, experience and equipment; parties

std::string DescribeEquipment(const ItemInfo& item) {
    std::string text = Format("{0} +{1} {2} x{3}{4}", item.BaseItemIndex, item.ReinforceLevel,
                              item.InnerGrade, item.MainValueFactor, item.IsLocked ? " locked" : "");
    for (int place = 0; place < item.Options.Count(); ++place)
        if (item.Options[place] != 0)
            text += Format(", option {0}: {1}", item.Options[place], item.OptionValues[place]);
    return text;
}

// Each side cuts its stacks by itself, so only their sums count.
void EnterItems(Ledger& ledger, const AccountInfo& stored) {
    const ItemInventoryData& inventory = *Player().InventoryData;
    for (const ItemPtr& item : inventory.EquipItemList)
        ledger.Client(Format("equipment/{0}", item->InstanceID), DescribeEquipment(item->Pack()));
    for (const auto& [id, item] : stored.EquipItemInventory)
        ledger.Server(Format("equipment/{0}", item.Id), DescribeEquipment(item));

    for (const ItemPtr& stack : inventory.MiscItemList)
        ledger.Client(Format("items/{0}", stack->BaseItemIndex),
                      inventory.GetMiscItemTotalCount(stack->BaseItemIndex));
    std::map<int, int> totals;
    for (const auto& [id, stack] : stored.MiscItemInventory)
        ledger.Server(Format("items/{0}", stack.BaseItemIndex),
                      totals[stack.BaseItemIndex] += stack.StackCount);
}

} // namespace

std::vector<Disagreement> CompareWithClient(const server::Account& stored) {
    Ledger ledger;
    EnterAccount(ledger, stored.Info);
    EnterItems(ledger, stored.Info);
    return ledger.Differences();
}

} // namespace inn
