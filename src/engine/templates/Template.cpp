/*
 * Finds, loads and copies templates. Read takes the JSON from a file or a row, has ReadTemplate
 * turn it into nodes, which may load other templates on the way, and builds the tree from them.
 * Instantiate copies such a tree, or any given object, and enters the copy into the current scene.
 */
#include "engine/templates/Template.h"

#include "engine/core/Engine.h"
#include "engine/core/Log.h"
#include "engine/core/Scene.h"
#include "engine/templates/TemplateRows.h"
#include "engine/templates/TreeBuilder.h"
#include "engine/templates/TreeCopy.h"

#include <algorithm>

namespace engine {

namespace {

constexpr std::string_view ending = ".template.json";

// The paths of the templates that are being read, each built on by the one before it.
std::vector<std::string_view> reading;

Ref<Object> Enter(std::unique_ptr<Object> copy, const Ref<Object>& parent) {
    copy->SetName(copy->Name() + "(Clone)");
    return Engine::Current().Scene().Enter(std::move(copy), parent.Get());
}

} // namespace

std::vector<std::string> Template::All(const Resources& files) {
    std::vector<std::string> paths;
    for (const auto& entry : std::filesystem::recursive_directory_iterator(files.Content())) {
        const auto name = entry.path().lexically_relative(files.Content()).generic_string();
        if (name.ends_with(ending))
            paths.push_back(name.substr(0, name.size() - ending.size()));
        // A file of rows stands for many templates: rows A and B in the folder UI2/Lists add
        // UI2/Lists/A and UI2/Lists/B.
        if (entry.path().filename() != TemplateRows::FileName)
            continue;
        const std::string folder = name.substr(0, name.rfind('/'));
        const auto rows = TemplateRows::Read(files, folder);
        for (const std::string& row : rows->Names())
            paths.push_back(folder + "/" + row);
    }
    std::ranges::sort(paths);
    return paths;
}

std::shared_ptr<Template> Template::Read(Resources& files, std::string_view path) {
    const auto text = files.Bytes(std::string(path).append(ending));
    // A file of its own goes before a row with the same path.
    const JsonValue json = text ? JsonValue::Parse(*text) : TemplateRows::Find(files, path);
    if (json.IsMissing())
        return nullptr;
    // Where A builds on B and B on A, the second reading of A finds its path here and throws. It
    // does so before the path is added, so each reading takes off just its own entry.
    if (std::find(reading.begin(), reading.end(), path) != reading.end())
        throw JsonError("It builds on itself");

    const auto made = std::make_shared<Template>();
    reading.push_back(path);
    try {
        made->node = ReadTemplate(json, path.substr(path.rfind('/') + 1), files, made->problems);
    } catch (...) {
        // Left in the list, the path would make a later reading of it seem to build on itself.
        reading.pop_back();
        throw;
    }
    reading.pop_back();
    // The builder is given the same list of problems, so the report waits until it is done.
    made->tree = TreeBuilder(made->problems).Build(made->node);
    for (const std::string& problem : made->problems)
        Report(Severity::Error, "Template \"" + std::string(path) + "\": " + problem);
    return made;
}

Ref<Object> Instantiate(std::string_view templatePath, Ref<Object> parent) {
    if (parent.IsLost())
        ThrowEmptyRef("Object");
    const auto source = Files().Load<Template>(templatePath);
    // A template that is not there gives an empty reference, while a lost parent throws.
    return source ? Enter(TreeCopy::Of(source->Tree()), parent) : nullptr;
}

Ref<Object> Instantiate(const Object& original, Ref<Object> parent) {
    if (parent.IsLost())
        ThrowEmptyRef("Object");
    return Enter(TreeCopy::Of(original), parent);
}

} // namespace engine
