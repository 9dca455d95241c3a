#include "app/login/windows/DataTransferButtonControl.h"

#include "app/login/LoginProcedure.h"
#include "engine/core/Bindable.h"

namespace inn {

BINDABLE(DataTransferButtonControl, Component, OnClicked);

void DataTransferButtonControl::Show(PlatformTypes platform) {
    platformType = platform;
    Owner().SetActive(true);
}

void DataTransferButtonControl::OnClicked() {
    DataTransferLoginProcedure::OnDataTransferLoginSelected(platformType);
}

} // namespace inn
