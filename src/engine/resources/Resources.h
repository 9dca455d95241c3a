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
#include "engine/core/Routine.h"

#include <filesystem>
#include <functional>
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <typeinfo>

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
    explicit Resources(std::filesystem::path content);

    // Null, and one line in the log, where it is missing.
    template <class T> std::shared_ptr<const T> Load(std::string_view path) {
        return std::static_pointer_cast<const T>(
            LoadKind(typeid(T), path, [this](std::string_view p) -> std::shared_ptr<Resource> { return T::Read(*this, p); }));
    }
    // The same in the background of the next frames, one at a time, in order.
    template <class T> std::shared_ptr<const Loading<T>> LoadLater(std::string_view path);
    template <class T> bool Has(std::string_view path);
    void ReleaseUnused();

    // For the kinds: the bytes of a file, none where it is missing or its name leads outside.
    std::optional<std::string> Bytes(std::string_view fileName) const;
    const std::filesystem::path& Content() const { return content; }

private:
    using Reader = std::function<std::shared_ptr<Resource>(std::string_view)>;
    std::shared_ptr<Resource> LoadKind(const std::type_info& kind, std::string_view path, const Reader& read);

    std::filesystem::path content;
    std::map<std::pair<std::string, std::string>, std::shared_ptr<Resource>, std::less<>> loaded;
};

// A text file or table: "<path>.txt", ".csv" or ".json", in this order.
class TextAsset : public Resource {
public:
    std::string Text;
    static std::shared_ptr<TextAsset> Read(const Resources& files, std::string_view path);
};

Resources& Files();

} // namespace engine
