/*
 * Steps the listed tweens once a frame and drops those that have ended or become parts. Kill and
 * failures only set HasEnded; the end of Step does the removing.
 */
#include "engine/animation/Tweens.h"

#include "engine/animation/RunningTween.h"
#include "engine/core/Log.h"
#include "engine/core/Time.h"

#include <algorithm>

namespace engine {

Tweens::Tweens() = default;

Tweens::~Tweens() {
    for (const auto& tween : all)
        tween->Release();
}

void Tweens::Add(std::shared_ptr<RunningTween> tween) { all.push_back(std::move(tween)); }

void Tweens::Kill(const std::function<bool(const RunningTween&)>& isMeant) {
    for (const auto& tween : all)
        if (isMeant(*tween))
            tween->HasEnded = true;
}

void Tweens::Step(float scaledSeconds, float realSeconds) {
    const std::int64_t frame = Time().Frame();
    for (std::size_t i = 0; i < all.size(); ++i) { // calls may make new ones
        // Indexing and this copy keep the tween valid when a call adds others and the vector
        // reallocates. Those new ones carry this frame in Since and are skipped.
        const std::shared_ptr<RunningTween> tween = all[i];
        tween->HasEnded |= tween->HasLostTarget();
        if (tween->HasEnded || tween->IsPart || tween->IsPaused || tween->Since == frame)
            continue;
        try {
            tween->Step(tween->IsRealTime ? realSeconds : scaledSeconds);
        } catch (...) {
            tween->HasEnded = true;
            if (!tween->HasLostTarget()) // one of its own calls may have destroyed it
                ReportCurrentException("A tween");
        }
    }

    const auto gone = std::stable_partition(
        all.begin(), all.end(), [](const auto& tween) { return !tween->HasEnded && !tween->IsPart; });
    // Taken off the list before any Release, so one that adds tweens cannot upset this loop. Parts
    // leave without it, as their row still uses them.
    const std::vector<std::shared_ptr<RunningTween>> ended(gone, all.end());
    all.erase(gone, all.end());
    for (const auto& tween : ended)
        if (!tween->IsPart)
            tween->Release();
}

} // namespace engine
