// The game's persistent files. Names are relative, with "/" between folders; a name that leads
// out of the folder is refused. Writing puts the new file aside and renames it, so that a file is
// always whole: the old one or the new one.
#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

enum class Privacy { Ordinary, OwnerOnly };

class DataFolder {
public:
    virtual ~DataFolder() = default;
    virtual std::optional<std::string> Read(std::string_view name) const = 0;
    virtual bool Exists(std::string_view name) const = 0;
    // False, with a line in the log, where it could not be written.
    virtual bool Write(std::string_view name, std::string_view bytes,
                       Privacy privacy = Privacy::Ordinary) = 0;
    virtual bool Remove(std::string_view name) = 0;
    // Names of the files directly in a folder ("" is the top), sorted.
    virtual std::vector<std::string> List(std::string_view folder = "") const = 0;

protected:
    // Whether a name is one that this folder may hold.
    static bool IsInside(std::string_view name);
};

} // namespace engine
