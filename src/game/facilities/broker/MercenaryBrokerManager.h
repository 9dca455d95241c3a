// The mercenary broker, who sits in the owner's room and takes heroes for honor points. The application
// object has one.
//
// A trade's answer pays at once. Its heroes stay in the roster until the cut-scene has led them through the
// gate.
#pragma once

#include "engine/core/Bind.h"
#include "facilities/broker/MercenaryTradeEvent.h"
#include "wire/Guests.h"

namespace inn {

struct AccountInfo;

class MercenaryBrokerManager {
public:
    MercenaryTradeEventNPCControl NpcControl;

    void LoadFromServer(const AccountInfo& info); // no broker comes where the account has none
    void SetCurrentBrokerInfo(const MercenaryBrokerInfo& info, bool enterBroker);

    // A refusal for too few heroes or an old list closes all windows.
    void TryToTrade(int tradeId, HeroDataList heroListToTrade, bool isTutorial, const Text& tutoHeroName,
                    std::function<void()> callbackAfterReceived);

    // --- Not used by the game yet
    const MercenaryBrokerInfo& GetCurrentBrokerInfo() const { return currentBrokerInfo; }

private:
    void StartTradeEvent(const HeroDataList& heroes, const MercenaryTradeResultInfo& reward);

    MercenaryTradeEventFlowControl tradeEventFlowControl{NpcControl};
    MercenaryBrokerInfo currentBrokerInfo;
};

// --- Not used by the game yet

// Takes in a new list of offers.
struct MercenaryBrokerRefreshServerControl {
    Event<> OnUpdateDone;

    void SendRefreshRequest(int /*gemCost*/) const {} // the server has no request for one
    void OnServerRespond(const MercenaryBrokerUpdatePermitInfo& answer) const;
};

} // namespace inn
