/*
 * Makes the ids of accounts and of what they own, and completes an account for its client.
 * Complete walks the described fields of Account, and FillIn calls itself for the records inside.
 * Lists, maps and records that exist are kept, so it can run again on an account in use, as
 * Accounts::Edit has it do.
 */
#include "server/accounts/Account.h"

#include "data/constants/SharedConstants.h"
#include "engine/records/Derive.h"
#include "foundation/codes/Digest.h"

DESCRIBE(inn::server::Run);
DESCRIBE(inn::server::Gambling);
DESCRIBE(inn::server::AdventAside);
DESCRIBE(inn::server::Account);

namespace inn::server {

namespace {

// The lists and maps of a record, and those of the records in it. Records that are missing inside
// those stay so: there a missing one means "none".
void FillIn(const engine::RecordInfo& record, void* value, bool withRecords) {
    using engine::TypeKind;
    // AdventAside is a plain member of Account, so withRecords stays true in it and its missing
    // Quests are made. Inside Quests it is false.
    for (const engine::FieldInfo& field : record.Fields()) {
        const engine::TypeInfo& type = *field.Type;
        void* const place = field.In(value);
        const bool isMissing = type.IsMissing && type.IsMissing(place);
        if (type.Kind == TypeKind::List && isMissing)
            type.List->Start(place, 0);
        else if (type.Kind == TypeKind::Map && isMissing)
            type.Map->Start(place);
        else if (type.Kind == TypeKind::Shared && (withRecords || !isMissing))
            FillIn(type.Item->Record(), type.Edit(place), false);
        else if (type.Kind == TypeKind::Record)
            FillIn(type.Record(), place, withRecords);
    }
}

template <class T> void Lengthen(List<T>& list, std::size_t count) {
    if (list.Edit().size() < count)
        list.Edit().resize(count);
}

} // namespace

std::string AccountIdOf(PlatformTypes platform, std::string_view accessToken) {
    const std::string_view guest = accessToken.starts_with("local:") ? "local:" : "";
    const std::string name = ToText(platform) + ":";
    // The platform is part of the digest, so one token gives different ids on two platforms. The
    // word "local:" stays readable in a guest's id.
    return name + std::string(guest) + SHA256Text(name + std::string(accessToken)).substr(0, 32);
}

std::int64_t NewInstanceId(Account& account) {
    constexpr std::int64_t mostForOne = 10'000'000;
    // User 100001 gets 1000010000001 first. Ranges stay apart while an account makes fewer than
    // ten million, and LastInstance must not go back, or ids would come twice.
    return account.Info.userId * mostForOne + ++account.LastInstance;
}

void Complete(Account& account) {
    FillIn(engine::RecordOf<Account>(), &account, true);
    // Clients write to these places without looking.
    AccountInfo& info = account.Info;
    constexpr int gameMachines = SharedConstants::GameMachineMaxCount;
    Lengthen(info.GameMachinePlayCnt, gameMachines);
    Lengthen(info.GameMachineRecommendConditionCheck, gameMachines);
    Lengthen(info.GameMachineRecentUseHeroId, gameMachines);
    Lengthen(info.GameRoomClearingHouseItemPurchaseCnt, SharedConstants::GameRoomClearingHouseItemMaxCnt);
    Lengthen(info.MainQuestInfo.Edit().DialogShown, 5);
}

} // namespace inn::server
