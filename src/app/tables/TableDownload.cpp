/*
 * Brings the stored tables up to date with the server. Run sends their digests, gets back the
 * names of those that differ and has Download fetch them one after the other while the bar counts
 * along. Each answer lands in a shared optional, on which the routine waits. At the end the store
 * itself is asked whether all accepted names are there; if not, isDone stays false and a notice
 * appears.
 */
#include "app/tables/TableDownload.h"

#include "data/texts/ConstString.h"
#include "engine/core/Engine.h"
#include "engine/platform/Http.h"
#include "foundation/log/LoggerYelt.h"
#include "foundation/text/Format.h"

#include <algorithm>
#include <memory>
#include <optional>

namespace inn {

namespace {

// Names come from outside and become file names and parts of an address.
bool IsPlainName(std::string_view name) {
    // Dot, slash and ampersand are missing on purpose: "../a" and "a&b" are both turned down, and
    // so is an empty name.
    constexpr std::string_view letters = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789_-";
    return !name.empty() && name.find_first_not_of(letters) == std::string_view::npos;
}

// Becomes the value when an answer brings it, also where nobody waits any more.
template <class T> using Awaited = std::shared_ptr<std::optional<T>>;
template <class T> Awaited<T> Await() { return std::make_shared<std::optional<T>>(); }
// The condition holds its own copy of the pointer, so the value lives as long as something still
// asks for it.
template <class T> Until ArrivalOf(const Awaited<T>& awaited) {
    return Until([awaited] { return awaited->has_value(); });
}

} // namespace

Routine TableDownload::Run(Ref<ProgressBar> bar, Ref<Label> progress) {
    // Cleared before the first wait, so that a second run does not show the result of the one
    // before.
    isDone = false;
    const auto answer = Await<List<Text>>();
    network.SpecCrcCheck.GetDiffFiles(tables.Digests(),
                                      [answer](const List<Text>& names) { *answer = names; });
    co_await ArrivalOf(answer);

    std::vector<std::string> changed;
    for (const Text& name : **answer) {
        if (IsPlainName(name))
            changed.push_back(name);
        else
            LoggerYelt::Warning("The server names a table \"{0}\", which is no name of a file.", name);
    }
    const auto show = [&](bool isShown) {
        bar->Owner().SetActive(isShown);
        progress->Owner().SetActive(isShown);
    };
    // With nothing changed the bar stays hidden, the loop does not run, and all_of over the empty
    // list makes isDone true.
    show(!changed.empty());
    for (std::size_t i = 0; i < changed.size(); ++i) {
        // Counts the table that is about to be fetched: of four, the first shows 0.25 and "1 / 4"
        // while it is still loading.
        bar->Value = static_cast<float>(i + 1) / static_cast<float>(changed.size());
        progress->Text = Format("{0} / {1}", i + 1, changed.size());
        co_await Download(changed[i]);
    }
    show(false);

    // Download returns no result and only logs a failure, so one bad table does not stop the rest;
    // it is found here.
    isDone = std::ranges::all_of(changed, [&](const std::string& table) { return tables.IsStored(table); });
    if (!isDone)
        notices.ShowNotice(ConstString.UI_ErrorNotificationMessage, Notices::Button::Close);
}

// Takes the name by value, because the routine's frame must own it across the wait.
Routine TableDownload::Download(std::string table) {
    const auto reply = Await<HttpReply>();
    // The first header has caches check with the server before they answer; the second asks for
    // the body without compression.
    Engine::Current().Outside().Http->Send(
        {.Address = serverUrl + "/speccrccheck/getfile?AssetName=" + table,
         .IsPost = false,
         .Headers = {{"Cache-Control", "no-cache"}, {"Accept-Encoding", "identity"}}},
        [reply](HttpReply received) { *reply = std::move(received); });
    co_await ArrivalOf(reply);

    const HttpReply& received = **reply;
    const bool isWhole =
        received.Failure == HttpFailure::None && received.Status == 200 && !received.Body.empty();
    // Store runs only for a whole reply. When Store itself refuses, the same warning appears, with
    // status 200.
    if (!isWhole || !tables.Store(table, received.Body))
        LoggerYelt::Warning("The table {0} did not arrive whole; status {1}.", table, received.Status);
}

} // namespace inn
