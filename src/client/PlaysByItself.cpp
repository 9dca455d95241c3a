#include "client/PlaysByItself.h"

#include "engine/core/Engine.h"
#include "engine/core/Time.h"
#include "engine/platform/Headless.h"
#include "engine/world/Reach.h"
#include "foundation/Names.h"

#include <string_view>

namespace inn {

namespace {

// The first that a finger reaches.
constexpr std::string_view buttons[] = {"ConfirmButton", "GuestButton", "TouchTheScreenTexture"};

bool Touch(std::string_view button) {
    for (const Object* const root : Engine::Current().Roots())
        for (const Ref<Object>& object : root->FindAll(button, Match::Exact, Search::ActiveOnly))
            if (const Reach reach = ReachOf(*object); reach.IsFree) {
                FingerTrail& fingers =
                    dynamic_cast<HeadlessInput&>(*Engine::Current().Platform().Input).Fingers;
                fingers.Press(0, reach.Pixel);
                fingers.Release(0, reach.Pixel);
                return true;
            }
    return false;
}

void Go(double next) {
    const double now = Time().RealNow();
    if (now >= next) {
        next = now + 1;
        for (const std::string_view button : buttons)
            if (Touch(button))
                break;
    }
    Engine::Current().Queue([next] { Go(next); });
}

} // namespace

void PlayByItself() { Go(0); }

} // namespace inn
