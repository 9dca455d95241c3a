#include "app/NetworkEnvironment.h"

#include "data/constants/SharedConstants.h"
#include "foundation/log/DebugQuorv.h"
#include "foundation/text/Format.h"
#include "foundation/text/ReadNumber.h"
#include "foundation/time/TimeManager.h"
#include "net/ServerAddress.h"
#include "wire/Account.h"

#include <algorithm>
#include <iterator>
#include <stdexcept>

namespace inn {

namespace {

using Button = NetworkHost::Button;

enum class Reaction {
    Ignore,
    Tell,             // in a notice
    TellNumber,       // the same, and the notice's text has a place for the failure's number
    Report,           // a window has offered what is gone by now: a notice, and an error in the log
    RefreshInventory, // the client was wrong about it; then a notice
    Terminate,
    CloseSession, // with a notice of which nobody comes back
};

struct Policy {
    ServerFailureType Failure;
    Reaction What;
    std::string_view Message = {};
    NetworkHost::Button Button = Button::Close;
    InventoryType Inventory = {};
};

// What is not here is tried again.
constexpr Policy policies[] = {
    {ServerFailureType::Dungeon_WrongParty, Reaction::Ignore},
    {ServerFailureType::NoExplorationInfo, Reaction::Ignore},
    {ServerFailureType::PubRequest_AlreadyRefreshed, Reaction::Ignore},

    {ServerFailureType::AlreadyCleared, Reaction::Tell, "UI_Handle_QuestAlreadyCleared"},
    {ServerFailureType::NotYet, Reaction::Tell, "UI_Handle_QuestNotYet"},
    // The device's clock has been set since the last answer.
    {ServerFailureType::FinishTimeIsNotYetCome, Reaction::Tell, "UI_Handle_QuestNotYet"},
    {ServerFailureType::TooLowGemCostToImmediatelyComplete, Reaction::Tell, "UI_Handle_QuestNotYet"},
    {ServerFailureType::CouchbaseLockFailed, Reaction::Tell, "UI_CouchBaseLockFailedErrorMsg"},
    {ServerFailureType::CashShop_CannotFreePurchase, Reaction::Tell, "UI_Handle_CashShop_CannotFreePurchase"},
    {ServerFailureType::InvalidBoostRequest_Cook, Reaction::Tell, "UI_InvalidBoostRequest"},
    {ServerFailureType::InvalidBoostRequest_Alchemy, Reaction::Tell, "UI_InvalidBoostRequest"},
    {ServerFailureType::InvalidBoostRequest_FloorReinforce, Reaction::Tell, "UI_InvalidBoostRequest"},
    {ServerFailureType::InvalidBoostRequest_ItemModify, Reaction::Tell, "UI_InvalidBoostRequest"},
    {ServerFailureType::AlreadyReceivedEventReward, Reaction::Tell, "UI_CollectEventAlreadyGetReward"},
    {ServerFailureType::AlreadyTerminatedEvent, Reaction::Tell, "UI_EventTerminated"},
    {ServerFailureType::NoHero, Reaction::Report, "UI_Handle_QuestNotYet"},
    {ServerFailureType::NoTargetItem, Reaction::Report, "UI_Handle_QuestNotYet"},
    {ServerFailureType::NotEnoughItemCount, Reaction::Report, "UI_Handle_QuestNotYet"},
    {ServerFailureType::TryingToSellModifyingItem, Reaction::Report, "UI_Handle_QuestNotYet"},
    {ServerFailureType::ItemModify_NoSuchWork, Reaction::Report, "UI_Handle_QuestNotYet"},
    {ServerFailureType::CouchbaseReadFailed, Reaction::TellNumber, "UI_ServerTimeOutMsg", Button::Restart},
    {ServerFailureType::TimeOut, Reaction::TellNumber, "UI_ServerTimeOutMsg", Button::Restart},

    {ServerFailureType::Dungeon_BusyHero, Reaction::RefreshInventory, "UI_BusyHeroInPartyMsg", Button::Close,
     InventoryType::Hero},
    {ServerFailureType::BusyHero, Reaction::RefreshInventory, "UI_BusyHeroInPartyMsg", Button::Close,
     InventoryType::Hero},
    {ServerFailureType::NoEquipmentInventorySpace, Reaction::RefreshInventory,
     "UI_NotEnoughEquipInventorySizeMsg", Button::Close, InventoryType::Equipment},
    {ServerFailureType::NoMiscInventorySpace, Reaction::RefreshInventory, "UI_NotEnoughMiscInventorySizeMsg",
     Button::Close, InventoryType::Miscellaneous},

    {ServerFailureType::PacketIDUnmatched, Reaction::Terminate},
    {ServerFailureType::SessionExpired, Reaction::Terminate},

    {ServerFailureType::ServerIsMaintenance, Reaction::Tell, "UI_ServerIsMaintenanceMsgFormat",
     Button::Restart},
    {ServerFailureType::BinaryVersionVerification, Reaction::CloseSession,
     "UI_ErrorMsgBinaryVersionVerification", Button::OpenStore},
};

constexpr int mostRetries = 5;

int ReadPacketIndex(std::string_view text) {
    constexpr std::string_view blanks = " \t";
    text.remove_prefix(std::min(text.find_first_not_of(blanks), text.size()));
    text = text.substr(0, text.find_last_not_of(blanks) + 1);
    int number = 0;
    if (ReadNumber(text, number) != std::errc())
        throw std::runtime_error("The server's packet index is no number.");
    return number;
}

} // namespace

NetworkEnvironment::NetworkEnvironment(std::string_view serverUrl, const VersionInfo& version, Http& http,
                                       NetworkHost& host)
    : rawClient(ServerAddress(serverUrl), version, http,
                [this](ServerFailureType failureType) { return DefaultFailOver(failureType); }),
      host(host) {
    rawClient.SetHeader("Content-Type", "application/json; charset=UTF-8");
    rawClient.Success = [this](int sentIndex, const HttpHeaders& header) {
        OnSuccessResponse(sentIndex, header);
    };
    rawClient.RawClientProcessFailed = [&host](const std::exception& e) {
        host.ExitSystemByInconsistency(e.what());
    };
    rawClient.NeedLoadingIndicator += [&host] { host.PushLoadingIndicator(); };
    rawClient.ReleaseLoadingIndicator += [&host] { host.PopLoadingIndicator(); };
}

void NetworkEnvironment::OnSuccessResponse(int sentIndex, const HttpHeaders& header) {
    currentRetryCount = 0;
    TimeManager::SetServerTimeDifference(header.at(SharedConstants::ServerHeaderName_Time));
    if (ReadPacketIndex(header.at(SharedConstants::ServerHeaderName_PacketIndex)) != sentIndex)
        host.ShowNotice("Network Error:" + host.Message("ServerResponseUnmatchedPacketID"), Button::Close);
}

FailoverActions NetworkEnvironment::DefaultFailOver(ServerFailureType failureType) {
    const auto policy = std::find_if(std::begin(policies), std::end(policies),
                                     [&](const Policy& row) { return row.Failure == failureType; });
    if (policy == std::end(policies)) {
        if (currentRetryCount < mostRetries) {
            ++currentRetryCount;
            return FailoverActions::Retry;
        }
        CloseSession();
        host.ExitSystemByInconsistency(ToText(failureType));
        return FailoverActions::NONE;
    }

    const auto tell = [this, policy] { ShowNotice(host.Message(policy->Message), policy->Button); };
    switch (policy->What) {
    case Reaction::Ignore: break;
    case Reaction::Tell: tell(); break;
    case Reaction::TellNumber:
        ShowNotice(Format(host.Message(policy->Message), static_cast<int>(failureType)), policy->Button);
        break;
    case Reaction::Report:
        DebugQuorv::LogError(ToText(failureType));
        tell();
        break;
    case Reaction::RefreshInventory:
        NetworkAPI.Inventory.RefreshInventory(
            policy->Inventory, [this, policy, tell](const InventoryRefreshResultInfo& inventory) {
                host.RefreshInventory(policy->Inventory, inventory);
                tell();
            });
        break;
    case Reaction::Terminate: host.TerminateApplication(failureType); break;
    case Reaction::CloseSession:
        CloseSession();
        tell();
        break;
    }
    return FailoverActions::NONE;
}

void NetworkEnvironment::ShowNotice(const std::string& message, Button button) {
    if (button == Button::Restart)
        CloseSession();
    host.ShowNotice(message, button);
}

void NetworkEnvironment::CloseSession() {
    rawClient.CloseSession();
    host.OnSessionClosed();
}

} // namespace inn
