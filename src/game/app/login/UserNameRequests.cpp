#include "app/login/UserNameRequests.h"

#include "app/Telling.h"
#include "app/account/AccountProcedure.h"
#include "app/account/PlayerData.h"
#include "app/login/LoginHost.h"
#include "data/constants/SharedConstants.h"
#include "data/texts/ConstString.h"
#include "foundation/text/Format.h"
#include "foundation/time/TimeManager.h"
#include "net/NetworkAPI.h"
#include "ui/dialogs/UiWinSimpleNotification.h"

namespace inn {

FailoverActions TellNameRefusal(ServerFailureType reason) {
    using enum ServerFailureType;
    return Telling({{UserNameNotVerified, ConstString.UI_UserNameNotVerified},
                    {UserNameExist, ConstString.UI_UserNameExists},
                    {CannotChangeUserName, Format(ConstString.UI_UserNameBlockDescriptionLabel,
                                                  SharedConstants::ChangeNameBlockTimeDay)}})(reason);
}

void CheckUserName(const std::string& name, std::function<void()> whenFree) {
    LoginHost::Current().Network().Account.IsExistUserName(
        name,
        [whenFree = std::move(whenFree)](bool isTaken) {
            if (isTaken)
                UiWinSimpleNotification::CreateA1(ConstString.UI_UserNameExists);
            else
                whenFree();
        },
        TellNameRefusal);
}

void ChangeUserName(const std::string& name, int gemCost, std::function<void()> whenChanged) {
    LoginHost::Current().Network().Account.ChangeUserName(
        name,
        [=] {
            AccountData& account = Player().AccountData;
            account.SetUserName(name);
            if (gemCost > 0) {
                account.UserName_Timestamp = TimeManager::Now();
                AccountProcedure::Pay(CostType::Gem, gemCost);
            }
            whenChanged();
        },
        TellNameRefusal);
}

bool RefuseUserNameOfStaff(const std::string& name) {
    const bool isRefused = name.starts_with("dev");
    if (isRefused)
        UiWinSimpleNotification::CreateA1(ConstString.UI_NotAllowDevNickname);
    return isRefused;
}

} // namespace inn
