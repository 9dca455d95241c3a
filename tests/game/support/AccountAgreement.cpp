#include "tests/game/support/AccountAgreement.h"

#include "app/account/PlayerData.h"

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

// TODO(items): both inventories

} // namespace

std::vector<Disagreement> CompareWithClient(const server::Account& stored) {
    Ledger ledger;
    EnterAccount(ledger, stored.Info);
    return ledger.Differences();
}

} // namespace inn
