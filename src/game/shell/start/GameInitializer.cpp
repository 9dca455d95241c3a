#include "shell/start/GameInitializer.h"

#include "app/GameInstance.h"
#include "app/Notices.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "engine/program/Progress.h"
#include "foundation/log/DebugQuorv.h"
#include "foundation/profiling/ProcessorSection.h"
#include "foundation/text/Format.h"
#include "shell/start/StartUpOrder.h"
#include "ui/dialogs/UiWinSimpleNotification.h"
#include "ui/loading/LoadingScreen.h"
#include "ui/windows/MainUiConnector.h"

namespace inn {

BINDABLE(GameInitializer, Component, TitleScreen);

void GameInitializer::StartInitializingGame(AccountInfo info) {
    ReachState("login");
    account = std::move(info);
    LoadingScreen& loading = *MainUiConnector::Instance->LoadingScreen;
    loading.PrepareLoading();
    loading.SetLoadingMaxValue(2 * static_cast<int>(account.LevelInventory.Count()) + 73);
    TitleScreen->DestroyNow();
    Start(InitializingRoutine());
}

Routine GameInitializer::InitializingRoutine() {
    for (const StartUpStep& step : StartUpOrder()) {
        try {
            const ProcessorSection section(std::string(step.Name),
                                           ProfileAccumulator::GetProfileAccumulator(Timings));
            co_await step.Run(account);
        } catch (const std::exception& error) {
            DebugQuorv::LogError(Format("The game cannot start. {0}: {1}", step.Name, error.what()));
            Game().Notices().ShowNotice(ConstString.UI_ErrorNotificationMessage, Notices::Button::Restart);
            co_return;
        }
        MainUiConnector::Instance->LoadingScreen->AddCurrentLoadingValue(step.Units);
    }
    co_await RealSeconds(0.5f); // until the menus have slid in
    ReachState("inn");
}

} // namespace inn
