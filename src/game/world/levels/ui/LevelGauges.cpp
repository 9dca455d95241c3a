/*
 * Drives two gauges: a boss's life bar, and a progress bar that follows a room's sign and can make
 * the sign's outline pulse. The life bar reads its hero anew each frame and hides when there is no
 * living actor. The sign gauge needs Init first, which finds the sign and remembers the colours
 * that Reset puts back.
 */
#include "world/levels/ui/LevelGauges.h"

#include "engine/core/Bindable.h"
#include "engine/core/Time.h"
#include "foundation/log/LoggerYelt.h"
#include "foundation/text/Format.h"
#include "heroes/HeroData.h"
#include "heroes/screens/HeroTexts.h"
#include "ui/procedures/UiProcedure.h"
#include "world/actors/HeroActor.h"
#include "world/scene/LevelActor.h"
#include "world/scene/LevelActorBoxConnector.h"

#include <algorithm>

namespace inn {

BINDABLE(LevelBaseUIBossLifeGauge, Component, Contents, LifeProgressBar, NameLabel, LifeLabel);
BINDABLE(LevelGaugeInSignBase, Component, ProgressBar);

void LevelBaseUIBossLifeGauge::Initialize(std::shared_ptr<HeroData> heroData) {
    OwnerHero = std::move(heroData);
    NameLabel->Text = HeroTexts::Name(*OwnerHero->HeroSpec);
}

void LevelBaseUIBossLifeGauge::OnUpdate() {
    if (!OwnerHero || !OwnerHero->Actor || !OwnerHero->Actor->AmIAlive)
        return Hide();
    Show();
    const auto life = OwnerHero->Parameters.CurHP;
    const auto most = OwnerHero->Parameters.MaxHP();
    // Both numbers become floats before the division, so 150 of 600 gives 0.25 and not 0. A
    // maximum of zero shows an empty bar.
    LifeProgressBar->Value =
        most > 0 ? std::clamp(static_cast<float>(life) / static_cast<float>(most), 0.f, 1.f) : 0;
    LifeLabel->Text = Format("{0:n0}/{1:n0}", life, most);
}

// --- On the sign

static constexpr std::string_view outlineColor = "_OutlineColor";

void LevelGaugeInSignBase::Init(LevelActor& level) {
    ProgressBar->Owner().SetActive(true);
    ProgressBar->Value = 0;
    // Has to be read while the bar still has its ordinary tint, because Reset restores whatever
    // was found here.
    ordinaryGaugeColor = ProgressBar->Tint;
    posObj = level.BoxConnector->MainSignUiPositionObject;
    signObjRenderer = level.BoxConnector->MainSign->GetInChildren<Renderer>();
    ordinarySignOutlineColor = signObjRenderer->Material().Colour(outlineColor);
}

void LevelGaugeInSignBase::UpdateProgress(float cur, float max) {
    // A zero maximum is logged and leaves the bar as it was, which avoids dividing by zero.
    if (max == 0)
        return LoggerYelt::Error("max is 0");
    ProgressBar->Value = std::clamp(cur / max, 0.f, 1.f);
}

void LevelGaugeInSignBase::Reset() {
    ProgressBar->Tint = ordinaryGaugeColor;
    ProgressBar->Value = 0;
    signObjRenderer->Material().Set(outlineColor, ordinarySignOutlineColor);
}

void LevelGaugeInSignBase::OnUpdate() {
    if (!posObj)
        return;
    Owner().SetLocalPosition(UiProcedure::WorldToMainRenderTextureRelative(Owner(), posObj->Position()));
    if (!isWarning)
        return;
    maxWarningTimeElapsed += Time().Delta();
    // The pulse advances at most once in 0.05 seconds, and at most once a frame, however high the
    // frame rate.
    if (maxWarningTimeElapsed >= 0.05f) {
        maxWarningTimeElapsed = 0;
        CheckMaxWarning();
    }
}

void LevelGaugeInSignBase::CheckMaxWarning() {
    // The direction changes only at the ends: from 1 the alpha goes 0.9, 0.8 and so on down to
    // about 0, then climbs again. In between, alphaDelta keeps its last value. One sweep is about
    // ten steps, so half a second or more.
    if (lobbySignAlpha >= 1 || lobbySignAlpha <= 0)
        alphaDelta = lobbySignAlpha >= 1 ? -0.1f : 0.1f;
    lobbySignAlpha += alphaDelta;
    Colour outline = ordinarySignOutlineColor;
    outline.A = lobbySignAlpha;
    signObjRenderer->Material().Set(outlineColor, outline);
}

} // namespace inn
