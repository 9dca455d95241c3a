// The commissions that the pub offers today, and those of them that the player has taken on. They change with
// the server's answers; PubRequestProcedure counts their progress. PlayerData owns it.
//
// A commission lives on while a row still shows it, also after a refresh has taken it off the list.
#pragma once

#include "data/quests/PubRequestSpecs.h"
#include "engine/core/Bind.h"
#include "engine/records/Map.h"
#include "foundation/time/UTCDateTime.h"
#include "net/Operation.h"
#include "wire/Records.h"

#include <cstdint>
#include <memory>
#include <vector>

namespace inn {

class NetworkAPI;
struct ExplorationSpec;
struct ScenarioDungeonStageSpec;

// Without any of its flags it is on offer.
struct PubRequest {
    std::int64_t InstanceID = 0;
    const PubRequestSpec* Spec = nullptr; // never null in the list
    int CurrentProgress = 0;
    UTCDateTime RequestEndTime;
    bool IsPurchased = false; // accepted, and running
    bool IsCompleted = false;
    bool IsCanceled = false;
};
using PubRequestList = std::vector<std::shared_ptr<PubRequest>>;

class PubRequestDataManager : public Tracked {
public:
    explicit PubRequestDataManager(NetworkAPI& network) : network(network) {}

    void LoadFromServer(const AccountInfo& info);

    PubRequestList CurrentCommissionList; // in the server's order
    UTCDateTime NextFreeCommissionTime;
    bool PubRequestRefreshed = false; // this list was paid for

    void StartCommission(const PubRequest& commission, CallbackDelegate<> callback);
    // What it has asked for leaves the inventory with the answer, so that a refusal costs nothing.
    void CompleteCommission(const PubRequest& commission, CallbackDelegate<> callback);
    // For nothing with 0, once its time has come. The list is empty until the callback, which gets the old
    // one back where the server has refused.
    void RefreshCommissionList(int useGem, CallbackDelegate<PubRequestList> callback);

    static bool CheckRequestCompleted(const PubRequestSpec* spec, int progress);
    // While a commission can be collected. A new list would take it away.
    bool OwesPay() const;
    // Marks the pub in the menu while a commission or the main quest can be collected.
    void SetNewIcon();

    // --- The emergency that has been accepted; the others throw where there is none
    std::shared_ptr<PubRequest> CurrentEmergencyPubRequest() const;
    std::int64_t CurrentEmergencyRequestInstanceID() const { return Emergency().InstanceID; }
    void SetCurrentProgress(int value) { Emergency().CurrentProgress = value; }
    void ClearCurrentProgress(); // it is on offer again

    // --- Not used by the game yet
    void CancelCommission(const PubRequest& commission, CallbackDelegate<> callback);
    void IncreaseCurrentProgress() { ++Emergency().CurrentProgress; }
    // Where an item drops.
    static std::vector<const ScenarioDungeonStageSpec*> GetAllScenarioDungeonSpecs(int targetItemIndex);
    static std::vector<const ExplorationSpec*> GetAllExplorationSpecs(int targetItemIndex);

private:
    std::shared_ptr<PubRequest> Find(std::int64_t instanceID) const;
    PubRequest& Emergency() const;
    void Offer(std::int64_t instanceID, int specIndex);
    void OnCompleted(PubRequest& commission, const CompletePubRequestResultInfo& result);
    void OnRefreshed(bool isPaid, const RefreshPubRequestResultInfo& result);

    NetworkAPI& network;
    bool isLoaded = false;
    bool isRefreshing = false;
};

} // namespace inn
