#include "app/Unanswered.h"

#include "app/GlobalObjectHolder.h"
#include "foundation/time/TimeManager.h"
#include "foundation/timers/RealTimeEventManager.h"

#include <utility>

namespace inn {

std::shared_ptr<Unanswered> AskingAgain(std::function<void()> ask) {
    const auto unanswered = std::make_shared<Unanswered>();
    unanswered->Steps = [ask = std::move(ask)](ServerFailureType) {
        if (const Ref<RealTimeEventManager> timers = SceneObjects().RealTimeEventManager) // the game may end
            timers->RegisterInstantEvent(TimeManager::Now().AddMinutes(1), ask);
    };
    return unanswered;
}

} // namespace inn
