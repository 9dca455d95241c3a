/*
 * Puts the question to an account that has not rated yet, and on a yes records that and opens the
 * store.
 */
#include "app/platform/UiWinReviewRequest.h"

#include "app/account/PlayerData.h"
#include "app/login/LoginHost.h"
#include "app/platform/PlatformServices.h"
#include "data/texts/ConstString.h"
#include "net/NetworkAPI.h"
#include "ui/dialogs/UiWinSimpleConfirm.h"

namespace inn {

void UiWinReviewRequest::CreateReviewPopup() {
    if (Player().AccountData.HasRated())
        return;
    const auto question = UiWinSimpleConfirm::CreateB1(ConstString.UI_AppReviewMsg, StoreReviewRecord);
    question->ConfirmButtonLabel->Text = ConstString.UI_AppReview_OKButton;
    question->CancelButtonLabel->Text = ConstString.UI_AppReview_CancelButton;
}

void UiWinReviewRequest::StoreReviewRecord() {
    // The account is marked and the store opened only in the request's callback; until that has
    // run, the question can come up again.
    LoginHost::Current().Network().GameRateRecord.Record([] {
        Player().AccountData.RecordRate();
        Services().Store->OpenGamePage();
    });
}

} // namespace inn
