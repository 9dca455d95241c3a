// The game's read-only files, by path below the content folder and without an ending:
//
//     auto music = Files().Load<SoundClip>("Sound/bgm_inn");
//
// A kind of resource is a class with a static `Read`; it decides which file stands for the path
// (an ending, or an entry of the art mapping). One of another kind at the path counts as missing.
// Loaded ones are shared: the same path gives the same resource while somebody holds it, and until
// ReleaseUnused after that.
#pragma once

#include "engine/core/Ref.h"

#include <deque>
#include <filesystem>
#include <functional>
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <utility>

namespace engine {

class Resource {
public:
    virtual ~Resource() = default;
    std::string Path;
};

// What a load across frames leaves behind. Ready with a null Item: there is no such resource.
template <class T> struct Loading {
    bool IsReady = false;
    std::shared_ptr<const T> Item;
};

class Resources {
public:
    explicit Resources(std::filesystem::path content) : content(std::move(content)) {}

    // Null, and one line in the log, where it is missing.
    template <class T> std::shared_ptr<const T> Load(std::string_view path) {
        return std::static_pointer_cast<const T>(
            LoadKind(TypeName<T>(), path, ReaderOf<T>(), Missing::IsReported));
    }
    // The same during the next frames: one in each, in order. One that is loaded is ready at once.
    template <class T> std::shared_ptr<const Loading<T>> LoadLater(std::string_view path) {
        const auto loading = std::make_shared<Loading<T>>();
        Later({TypeName<T>(), std::string(path), [this, loading](std::string_view asked) {
                   loading->Item = Load<T>(asked);
                   loading->IsReady = true;
               }});
        return loading;
    }
    // Whether there is one; then it is loaded already.
    template <class T> bool Has(std::string_view path) {
        return LoadKind(TypeName<T>(), path, ReaderOf<T>(), Missing::IsFine) != nullptr;
    }
    void ReleaseUnused();
    void ReleaseUnused(std::string_view path); // of any kind

    // For the kinds: the bytes of a file, none where it is missing or its name leads outside.
    std::optional<std::string> Bytes(std::string_view fileName) const;
    const std::filesystem::path& Content() const { return content; }

    // For the engine: goes on with what LoadLater was asked for.
    void Step();

private:
    enum class Missing { IsReported, IsFine };
    using Reader = std::shared_ptr<Resource> (*)(Resources& files, std::string_view path);
    template <class T> static Reader ReaderOf() {
        return [](Resources& files, std::string_view path) -> std::shared_ptr<Resource> {
            return T::Read(files, path);
        };
    }
    std::shared_ptr<Resource> LoadKind(std::string_view kind, std::string_view path, Reader read,
                                       Missing missing);

    struct Request {
        std::string_view Kind;
        std::string Path;
        std::function<void(std::string_view path)> Answer;
    };
    void Later(Request request);

    using ByPath = std::map<std::string, std::shared_ptr<Resource>, std::less<>>;
    std::filesystem::path content;
    std::map<std::string_view, ByPath> loaded; // by kind
    std::deque<Request> waiting;
};

// A text file or table, or any file's bytes: "<path>.txt", ".csv" or ".json", in this order.
class TextAsset : public Resource {
public:
    std::string Text;
    static std::shared_ptr<TextAsset> Read(const Resources& files, std::string_view path);
};

// A file of the persistent data folder, by its whole name. It stays as it was when it was loaded.
class DataAsset : public Resource {
public:
    std::string Bytes;
    static std::shared_ptr<DataAsset> Read(const Resources& files, std::string_view path);
};

// Those of the running engine.
Resources& Files();

} // namespace engine
