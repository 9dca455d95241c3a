// Turns the account that the server has sent into the playable inn, behind the loading screen and across
// frames. The login starts it; StartUpOrder.cpp lists its steps.
//
// A step that fails ends the start: the log says which, and a notice leads back to the title.
#pragma once

#include "engine/core/Bind.h"
#include "engine/core/Component.h"
#include "foundation/Names.h"
#include "wire/AccountInfo.h"
#include "world/levels/LevelInitializer.h"

namespace inn {

class GameInitializer : public Component {
public:
    Ref<Object> TitleScreen; // destroyed when the start begins
    LevelInitializer levelInitializer;

    void StartInitializingGame(AccountInfo info);
    // Where the program's processor time went meanwhile.
    static constexpr const char* Timings = "Start-up";

    // --- The inn stands, and is about to be seen. Who comes later reads the flag.
    Event<> InitializeRoutineEnd;
    bool IsInitializeRoutineEnd = false;

    // --- It is seen, and the back key works. What only the title needed can go.
    Event<> OnLoadingScreenClosed;
    bool IsInitialized = false;

private:
    Routine InitializingRoutine();

    AccountInfo account; // as the server sent it, while the start lasts
};

} // namespace inn
