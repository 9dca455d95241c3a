#include "data/formulas/FriendSystemDataExtension.h"

#include "data/constants/SharedConstants.h"
#include "data/constants/VornhollowConstants.h"
#include "wire/Envelopes.h"

#include <algorithm>

namespace inn {

void FriendSystemDataExtension::AddFriendShipPoint(FriendSystemData& data,
                                                   std::int64_t gainedFriendShipPoint) {
    data.FriendShipPoint = std::clamp<std::int64_t>(data.FriendShipPoint + gainedFriendShipPoint, 0,
                                                    VornhollowConstants.MaxFriendShipPoint);
    data.FriendShipPointTimeStamp = UTCDateTime::Now();
}

void FriendSystemDataExtension::UseFriendShipPoint(FriendSystemData& data, int needFriendShipPoint) {
    if (data.FriendShipPoint < needFriendShipPoint)
        throw GameServerException(ServerFailureType::NotEnoughFriendShipPoint);
    data.FriendShipPoint -= needFriendShipPoint;
    data.FriendShipPointTimeStamp = UTCDateTime::Now();
}

void FriendSystemDataExtension::FriendDeleteCountStatusUpdate(FriendSystemData& data) {
    UTCDateTime reset = data.FriendDeleteTimeStamp.MakeYMD();
    if (reset < data.FriendDeleteTimeStamp)
        reset = reset.AddDays(1);
    if (const UTCDateTime now = UTCDateTime::Now(); reset < now) {
        data.FriendDeleteRemainingCount = SharedConstants::MaxFriendShipDeleteRemainingCount;
        data.FriendDeleteTimeStamp = now;
    }
}

void FriendSystemDataExtension::UseFriendDeleteCount(FriendSystemData& data) {
    if (data.FriendDeleteRemainingCount < 1)
        throw GameServerException(ServerFailureType::NotEnoughFriendDeleteCount);
    --data.FriendDeleteRemainingCount;
}

} // namespace inn
