/*
 * Keeps a single timer for the process, without a lock. Start and Stop take turns, each Stop
 * adding one interval, and PrintResult reports the intervals and leaves them in place until Reset.
 */
#include "foundation/profiling/TimerTool.h"

#include "engine/core/Log.h"
#include "engine/platform/DeviceClock.h"
#include "foundation/text/Format.h"

#include <algorithm>
#include <stdexcept>
#include <string>
#include <vector>

namespace inn {

namespace {

struct Interval {
    std::string Label;
    double Seconds = 0;
};

struct {
    int Count = 0;
    bool IsRunning = false;
    double Start = 0;
    std::vector<Interval> Results;
} timer;

} // namespace

void TimerTool::Start() {
    // Counts starts, not results: a second Start before Stop begins the time anew, and the
    // interval is then labelled "[2]: ".
    ++timer.Count;
    timer.IsRunning = true;
    timer.Start = DeviceClock().RealSeconds();
}

void TimerTool::Stop() {
    if (!std::exchange(timer.IsRunning, false))
        throw std::logic_error("TimerTool stopped without a start.");
    timer.Results.push_back({Format("[{0}]: ", timer.Count), DeviceClock().RealSeconds() - timer.Start});
}

void TimerTool::Reset() { timer = {}; }

void TimerTool::PrintResult() {
    std::string text;
    double total = 0;
    for (const auto& [label, seconds] : timer.Results) {
        text += Format("{0}{1:000.00000}\n", label, seconds);
        total += seconds;
    }
    text += Format("\nTotal : {0}\n", total);

    // Of equal times the later one ranks higher.
    std::vector<Interval> ranks(timer.Results.rbegin(), timer.Results.rend());
    // The copy is in reverse order and a stable sort keeps equals as they stand: 1, 3, 3 ranks the
    // third, the second, then the first.
    std::stable_sort(ranks.begin(), ranks.end(),
                     [](const auto& a, const auto& b) { return a.Seconds > b.Seconds; });
    // Fills up with empty intervals where there are fewer than three, so the loop below can index
    // all ranks.
    ranks.resize(3);
    for (int rank = 0; rank < 3; ++rank)
        text += Format("Rank{0}: {1}, {2}\n", rank + 1, ranks[rank].Label, ranks[rank].Seconds);
    Report(Severity::Note, text);
}

} // namespace inn
