/*
 * Loads resources once and shares them. LoadKind looks in the cache for the kind and path and
 * calls the kind's reader when nothing is there; a read that fails or finds nothing is not kept,
 * so the next request tries again. Requests for later wait in a queue, from which Step has one
 * read in each call.
 */
#include "engine/resources/Resources.h"

#include "engine/core/Engine.h"
#include "engine/core/Log.h"
#include "engine/core/ThreadsOwn.h"
#include "engine/platform/DataFolder.h"
#include "engine/platform/FileBytes.h"

#include <algorithm>
#include <exception>

namespace engine {

std::shared_ptr<Resource> Resources::LoadKind(std::string_view kind, std::string_view path, Reader read,
                                              Missing missing) {
    // read may load other resources and so add to these maps; a std::map keeps this reference
    // valid meanwhile.
    ByPath& known = loaded[kind];
    if (const auto found = known.find(path); found != known.end())
        return found->second;

    // Cuts off the namespace: engine::SoundClip would become SoundClip. Without a colon, npos + 1
    // is 0 and the whole name stays.
    const auto name = std::string(kind.substr(kind.rfind(':') + 1)) + " \"" + std::string(path) + '"';
    std::shared_ptr<Resource> item;
    try {
        item = read(*this, path);
    } catch (const std::exception& error) {
        Report(Severity::Error, name + " cannot be read: " + error.what());
        return nullptr;
    }
    if (item) {
        item->Path = path;
        known.emplace(path, item);
    } else if (missing == Missing::IsReported) {
        Report(Severity::Error, "There is no " + name);
    }
    return item;
}

void Resources::ReleaseUnused() {
    // Some hold others.
    for (std::size_t released = 1; released > 0;) {
        // A count of 1 means that only the cache holds it. Erasing one may free another that was
        // already passed, so passes repeat until one releases nothing.
        released = 0;
        for (auto& [kind, items] : loaded)
            released += std::erase_if(items, [](const auto& entry) { return entry.second.use_count() == 1; });
    }
}

void Resources::ReleaseUnused(std::string_view path) {
    for (auto& [kind, items] : loaded)
        if (const auto found = items.find(path); found != items.end() && found->second.use_count() == 1)
            items.erase(found);
}

std::optional<std::string> Resources::Bytes(std::string_view fileName) const {
    const std::filesystem::path name(fileName);
    // A ".." part refuses the name even in a/../b, which would stay inside.
    const bool leadsOutside =
        name.is_absolute() ||
        std::any_of(name.begin(), name.end(), [](const auto& part) { return part == ".."; });
    return leadsOutside ? std::nullopt : FileBytes(content / name);
}

void Resources::Later(Request request) {
    if (loaded[request.Kind].contains(request.Path))
        request.Answer(request.Path);
    else
        waiting.push_back(std::move(request));
}

void Resources::Step() {
    if (waiting.empty())
        return;
    const auto next = std::move(waiting.front());
    waiting.pop_front();
    next.Answer(next.Path);
    // Later puts back what is still not loaded, so the queue is emptied first and the loop runs
    // over the old one; the order stays.
    for (Request& request : std::exchange(waiting, {})) // some may have asked for the same
        Later(std::move(request));
}

std::shared_ptr<TextAsset> TextAsset::Read(const Resources& files, std::string_view path) {
    for (const char* const ending : {".txt", ".csv", ".json"}) {
        if (auto bytes = files.Bytes(std::string(path) + ending)) {
            const auto asset = std::make_shared<TextAsset>();
            asset->Text = *std::move(bytes);
            return asset;
        }
    }
    return nullptr;
}

std::shared_ptr<DataAsset> DataAsset::Read(const Resources&, std::string_view path) {
    auto bytes = Engine::Current().Platform().Data->Read(path);
    if (!bytes)
        return nullptr;
    const auto asset = std::make_shared<DataAsset>();
    asset->Bytes = *std::move(bytes);
    return asset;
}

// A thread's own Resources, where there is one, go before the engine's.
Resources& Files() {
    Resources* const own = ThreadsOwn<Resources>::Find();
    return own ? *own : Engine::Current().Files();
}

} // namespace engine
