#include "app/account/FriendSyncronizer.h"

#include "engine/core/Bind.h"
#include "net/NetworkAPI.h"

#include <utility>

namespace inn {

void FriendSyncronizer::SyncToServer(std::function<void()> callback) {
    const auto takeData = [this, callback = std::move(callback)](const inn::FriendSystemData& data) {
        const auto takeFriends = [this, callback, data](const List<AccountEnquiryResult>& friends) {
            FriendSystemData = data;
            FriendList = friends;
            if (callback)
                callback();
        };
        network.Friend.EnquiryAllFriend(Bind(this, takeFriends));
    };
    network.Friend.GetFriendSystemData(Bind(this, takeData));
}

} // namespace inn
