/*
 * Loads the design tables of a content folder once per process and shares them among all who ask
 * for that folder. The constructor runs the steps of SpecOrder under a Here, so that they find
 * these files and this luck on their thread.
 */
#include "server/tables/Rules.h"

#include "data/SpecOrder.h"
#include "engine/core/Log.h"

#include <algorithm>
#include <map>
#include <mutex>

namespace inn::server {

// The lock is held while the tables load, so a second caller waits instead of loading them twice.
// If loading throws, the entry stays null and the next call tries again.
std::shared_ptr<Rules> Rules::Of(const std::filesystem::path& content) {
    static std::mutex lock;
    static std::map<std::filesystem::path, std::shared_ptr<Rules>> known;
    const std::lock_guard guard(lock);
    auto& rules = known[std::filesystem::weakly_canonical(content)];
    if (!rules)
        rules.reset(new Rules(content));
    return rules;
}

engine::SharedGenerator& Rules::Luck::Source() {
    SharedGenerator* const dice = engine::ThreadsOwn<SharedGenerator>::Find();
    // Here makes this very generator the thread's own; without the second test, Source would
    // return it and Next would call itself forever.
    return dice && dice != this ? *dice : own;
}

Rules::Rules(const std::filesystem::path& content) : files(content) {
    const Here here(*this);
    const auto isThere = [&](std::string_view table) {
        return files.Has<engine::TextAsset>("tables/" + std::string(table));
    };
    int missing = 0;
    for (const SpecStep& step : SpecOrder()) {
        if (!std::ranges::all_of(step.Tables, isThere))
            ++missing;
        else
            engine::Guarded(step.Tables.front(), [&] { step.Create(specs); });
    }
    if (missing > 0)
        engine::Report(engine::Severity::Warning, "The server lacks the tables of " +
                                                      std::to_string(missing) + " managers in " +
                                                      content.string());
}

} // namespace inn::server
