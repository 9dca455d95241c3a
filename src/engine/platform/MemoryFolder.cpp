#include "engine/platform/DataFolders.h"

#include <map>

namespace engine {

namespace {

class MemoryFolder : public DataFolder {
public:
    std::optional<std::string> Read(std::string_view name) const override {
        const auto file = files.find(name);
        return file == files.end() ? std::nullopt : std::optional(file->second);
    }
    bool Exists(std::string_view name) const override { return files.contains(name); }
    bool Write(std::string_view name, std::string_view bytes, Privacy) override {
        if (!IsInside(name))
            return false;
        files.insert_or_assign(std::string(name), std::string(bytes));
        return true;
    }
    bool Remove(std::string_view name) override {
        const auto file = files.find(name);
        if (file == files.end())
            return false;
        files.erase(file);
        return true;
    }
    std::vector<std::string> List(std::string_view folder) const override {
        const std::string start = folder.empty() ? "" : std::string(folder) + "/";
        std::vector<std::string> names;
        for (auto file = files.lower_bound(start); file != files.end() && file->first.starts_with(start);
             ++file)
            if (file->first.find('/', start.size()) == std::string::npos)
                names.push_back(file->first.substr(start.size()));
        return names;
    }

private:
    std::map<std::string, std::string, std::less<>> files;
};

} // namespace

std::unique_ptr<DataFolder> MakeMemoryFolder() { return std::make_unique<MemoryFolder>(); }

} // namespace engine
