// The client's picture of the account's friends. The server keeps the real one: each answer replaces the
// whole picture.
#pragma once

#include "engine/core/Ref.h"
#include "engine/records/List.h"
#include "engine/records/Record.h"
#include "foundation/Names.h"
#include "wire/Account.h"
#include "wire/Social.h"

#include <functional>

namespace inn {

class NetworkAPI;

class FriendSyncronizer : public Tracked {
public:
    explicit FriendSyncronizer(NetworkAPI& network) : network(network) {}

    // Both are missing until the first answer.
    Record<inn::FriendSystemData> FriendSystemData; // friendship points among others
    List<AccountEnquiryResult> FriendList;

    void SyncToServer(std::function<void()> callback = {});

private:
    NetworkAPI& network;
};

} // namespace inn
