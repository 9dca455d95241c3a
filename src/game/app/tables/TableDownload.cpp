#include "app/tables/TableDownload.h"

#include "app/Unanswered.h"
#include "data/texts/ConstString.h"
#include "engine/core/Engine.h"
#include "foundation/log/LoggerYelt.h"
#include "foundation/text/Format.h"

#include <algorithm>
#include <memory>
#include <optional>

namespace inn {

namespace {

// Names come from outside and become file names and parts of an address.
bool IsPlainName(std::string_view name) {
    constexpr std::string_view letters = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789_-";
    return !name.empty() && name.find_first_not_of(letters) == std::string_view::npos;
}

// Holds an answer once it has come, also where nobody waits for it any more.
template <class T> class Awaited {
public:
    void Set(T answer) const { *value = std::move(answer); }
    const T& Value() const { return **value; }
    Until Arrival() const {
        return Until([value = value] { return value->has_value(); });
    }

private:
    std::shared_ptr<std::optional<T>> value = std::make_shared<std::optional<T>>();
};

Awaited<HttpReply> Get(std::string address) {
    const Awaited<HttpReply> reply;
    Engine::Current().Platform().Http->Send(
        {.Address = std::move(address),
         .IsPost = false,
         .Headers = {{"Cache-Control", "no-cache"}, {"Accept-Encoding", "identity"}}},
        [reply](HttpReply received) { reply.Set(std::move(received)); });
    return reply;
}

// None where the server has refused to say.
Awaited<std::optional<List<Text>>> AskForChanges(const NetworkAPI& network, const TextAssetManager& tables) {
    const Awaited<std::optional<List<Text>>> changes;
    const auto unanswered = std::make_shared<Unanswered>();
    unanswered->Steps = [changes](ServerFailureType) { changes.Set(std::nullopt); };
    network.SpecCrcCheck.GetDiffFiles(tables.Digests(), [changes, unanswered](const List<Text>& names) {
        unanswered->Steps = {};
        changes.Set(names);
    });
    return changes;
}

bool IsServerGone(const HttpReply& reply) {
    return reply.Failure == HttpFailure::NoConnection || reply.Failure == HttpFailure::TimeOut;
}

} // namespace

Routine TableDownload::Run(Ref<ProgressBar> bar, Ref<Label> progress) {
    isDone = false;
    const auto changes = AskForChanges(network, tables);
    co_await changes.Arrival();
    if (!changes.Value()) // which the player has heard
        co_return;

    std::vector<std::string> changed;
    for (const Text& name : *changes.Value()) {
        if (IsPlainName(name))
            changed.push_back(name);
        else
            LoggerYelt::Warning("The server names a table \"{0}\", which is no name of a file.", name);
    }

    const auto show = [&](bool isShown) {
        bar->Owner().SetActive(isShown);
        progress->Owner().SetActive(isShown);
    };
    show(!changed.empty());
    for (std::size_t i = 0; i < changed.size(); ++i) {
        bar->Value = static_cast<float>(i + 1) / static_cast<float>(changed.size());
        progress->Text = Format("{0}/{1}", i + 1, changed.size());
        const Awaited<HttpReply> reply = Get(AddressOf(changed[i]));
        co_await reply.Arrival();
        Keep(changed[i], reply.Value());
        if (IsServerGone(reply.Value()))
            break; // or each of the others would take its time to fail
    }
    show(false);

    isDone = std::ranges::all_of(changed, [&](const std::string& table) { return tables.IsStored(table); });
    if (!isDone)
        notices.ShowNotice(ConstString.UI_ErrorNotificationMessage, Notices::Button::Restart);
}

std::string TableDownload::AddressOf(std::string_view table) const {
    return serverUrl + "/speccrccheck/getfile?AssetName=" + std::string(table);
}

void TableDownload::Keep(std::string_view table, const HttpReply& reply) {
    const bool isWhole = reply.Failure == HttpFailure::None && reply.Status == 200 && !reply.Body.empty();
    if (!isWhole || !tables.Store(table, reply.Body))
        LoggerYelt::Warning("The table {0} did not arrive whole; status {1}.", table, reply.Status);
}

} // namespace inn
