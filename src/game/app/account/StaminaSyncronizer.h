// Asks the server for the account's stamina: it alone decides how much there is and when the next point
// comes.
#pragma once

#include "engine/core/Bind.h"
#include "foundation/Names.h"
#include "wire/Records.h"
#include "wire/types/Shops.h"

#include <functional>

namespace inn {

class AccountData;
class NetworkAPI;
struct ShortageNotice;

class StaminaSyncronizer : public Tracked {
public:
    StaminaSyncronizer(AccountData& account, NetworkAPI& network) : account(account), network(network) {}

    // Once the next point is due; before that, it looks at the clock again and again.
    void SyncToServer(std::function<void()> action);

    // One of the two events follows, unless the server refuses.
    void RefillStamina(StaminaRefillType type);
    Event<const ShortageNotice&> RefillTooExpensive;
    Event<> Refilled; // and paid

    // The new level's full supply comes on top.
    void OnAccountLevelUp(int level);
    // What the server has paid some time before the player sees it. The server may have told the sum
    // meanwhile, so it is asked for it once more.
    void AddShownLate(int stamina);

private:
    void Take(const UpdateStaminaResultInfo& result);

    AccountData& account;
    NetworkAPI& network;
};

} // namespace inn
