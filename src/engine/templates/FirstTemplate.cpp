/*
 * Builds the JSON text of a template by joining strings. Describe turns a class's reference fields
 * into children, and ChildFor comes back to it for classes that have references of their own;
 * AddButtons then ties the click operations to buttons. What concerns things already inside the
 * part gathers in changes, which Write puts under "Parts". A Writer serves for one Write, since
 * changes is not emptied.
 */
#include "engine/templates/FirstTemplate.h"

#include "engine/binding/FieldType.h"
#include "engine/binding/Names.h"
#include "engine/templates/Template.h"

#include <algorithm>
#include <stdexcept>
#include <vector>

namespace engine {

namespace {

// How a reference's target begins, by its class. {} is its name.
struct Beginning {
    std::string_view Class;
    // The inside of the object; ChildFor puts the braces around it.
    std::string_view Members;
};
constexpr Beginning beginnings[] = {
    {"Button", R"("From": "UI2/Parts/Button", "Name": "{}", "Parts": {"ButtonLabel": {"Label": "{}"}})"},
    {"ProgressBar", R"("From": "UI2/Parts/Gauge", "Name": "{}")"},
    {"TextInput", R"("From": "UI2/Parts/TextField", "Name": "{}")"},
    {"ScrollView", R"("From": "UI2/Parts/List", "Parts": {"Rows": {"Name": "{}"}})"},
    {"Label", R"("Name": "{}", "Label": {"Style": "Text", "Text": "{}"})"},
};

// Escapes nothing, so the text must hold no quotes or backslashes.
std::string Quoted(std::string_view text) { return '"' + std::string(text) + '"'; }

std::string Joined(const std::vector<std::string>& items, const std::string& between) {
    std::string text;
    for (const std::string& item : items)
        text += (text.empty() ? "" : between) + item;
    return text;
}

// "Close" for OnClickClose, OnCloseClicked and OnButtonClicked_Base_Close; empty for what no click calls.
std::string ClickedThing(const Operation& operation) {
    std::string name(operation.Name);
    // Takes what follows the last underscore, so OnButtonClicked_Close, with no base between,
    // gives "Close" too.
    if (name.starts_with("OnButtonClicked_") && !operation.TakesArgument)
        return name.substr(name.rfind('_') + 1);
    const auto click = name.find("Click");
    if (!name.starts_with("On") || click == name.npos || operation.TakesArgument)
        return {};
    // The longer word is tried first, or OnCloseClicked would leave "Closeed". A bare OnClick
    // leaves nothing and so gets no button.
    name.erase(click, name.substr(click).starts_with("Clicked") ? 7 : 5);
    return name.substr(2);
}

class Writer {
public:
    explicit Writer(const Object& part) : part(part) {}

    std::string Write(const ComponentClass& type, std::string_view partPath) {
        // Describe goes first, since AddButtons looks among its children for a button that can
        // take the operation.
        auto [component, children] = Describe(type);
        AddButtons(type, children);

        std::string place;
        // "Contents" is looked for last, so it wins where the part has both.
        for (const char* const name : {"Body", "Contents"})
            if (part.Find(name))
                place = name;
        // Children stand 12 spaces in when they are inside a change to a part, 8 when right below
        // the top; their closing bracket goes 4 back.
        const std::string indent(place.empty() ? 8 : 12, ' ');
        const std::string contents = children.empty() ? ""
                                                      : R"("Children": [)"
                                                        "\n" +
                                                            indent + Joined(children, ",\n" + indent) + "\n" +
                                                            indent.substr(4) + "]";
        // The place gets its column even where there are no children to put in it.
        if (!place.empty())
            changes.push_back(Quoted(place) + R"(: {"Column": {"Spacing": 14, "Stretches": true})" +
                              (contents.empty() ? "" : ", " + contents) + "}");

        std::vector<std::string> members{R"("From": )" + Quoted(partPath), component};
        if (!changes.empty())
            members.push_back("\"Parts\": {\n        " + Joined(changes, ",\n        ") + "\n    }");
        if (place.empty() && !contents.empty())
            members.push_back(contents);
        return "{\n    " + Joined(members, ",\n    ") + "\n}\n";
    }

private:
    struct Described {
        std::string Component; // with what its template must say of its references
        std::vector<std::string> Children;
    };

    // A single reference needs no setting, just a child with the field's name. A list names its
    // children in a setting, and a reference back to a class that is still being described is set
    // to null.
    Described Describe(const ComponentClass& type) {
        std::vector<std::string> settings, children;
        // Stays in the list while the children are written, so that deeper calls can see which
        // classes they are inside of.
        open.push_back(&type);
        for (const BindableField& field : type.Fields()) {
            const ReferenceAccess* const reference = field.Type->References;
            if (!reference || IsThere(field.Name, reference->Wanted()))
                continue;
            const std::string name(field.Name);
            if (std::ranges::count(open, reference->Wanted()) > 0) { // it would go on without end
                settings.push_back(Quoted(name) + ": null");
            } else if (reference->IsList) {
                // A list field Rows gives "Rows": ["Rows1", "Rows2"]; the children below must get
                // the same two names.
                settings.push_back(Quoted(name) + ": [" + Quoted(name + '1') + ", " + Quoted(name + '2') +
                                   "]");
                for (const char number : {'1', '2'})
                    children.push_back(ChildFor(name + number, reference->Wanted()));
            } else {
                children.push_back(ChildFor(name, reference->Wanted()));
            }
        }
        open.pop_back();
        return {Quoted(type.Name()) + ": {" + Joined(settings, ", ") + "}", children};
    }

    // The part has some of what windows want.
    bool IsThere(std::string_view name, const ComponentClass* wanted) const {
        // Just the outermost class can use what the part has; deeper ones get children of their
        // own. With no match, or with several, a child is written as well.
        return open.size() == 1 && FindNamed(part, name, wanted).size() == 1;
    }

    // Takes the first that fits: a bare widget where no class is wanted, an entry of the table, a
    // template named like the class, and at last an object described from the class itself.
    std::string ChildFor(const std::string& name, const ComponentClass* wanted) {
        if (!wanted)
            return R"({"Name": )" + Quoted(name) + R"(, "Widget": {}})";
        for (const Beginning& beginning : beginnings)
            if (beginning.Class == wanted->Name())
                return "{" + Filled(beginning.Members, name) + "}";
        // The paths are sorted, so the first in order is taken where several end in the class's
        // name.
        for (const std::string& path : Template::All(Files()))
            if (path.substr(path.rfind('/') + 1) == wanted->Name())
                return R"({"From": )" + Quoted(path) + R"(, "Name": )" + Quoted(name) + "}";

        const auto all = ComponentClass::All();
        // An abstract class cannot be a component in a template, so the first concrete class that
        // is a kind of it stands in.
        const auto concrete = std::ranges::find_if(
            all, [&](const ComponentClass* type) { return !type->IsAbstract() && type->IsA(*wanted); });
        if (wanted->IsAbstract() && concrete == all.end())
            throw std::runtime_error("No class can stand for " + std::string(wanted->Name()));
        const auto [component, children] = Describe(wanted->IsAbstract() ? **concrete : *wanted);
        return R"({"Name": )" + Quoted(name) + ", " + component +
               (children.empty() ? "" : R"(, "Children": [)" + Joined(children, ", ") + "]") + "}";
    }

    static std::string Filled(std::string_view members, const std::string& name) {
        std::string text(members);
        // Fills each gap, since a beginning may use the name more than once, as that of Button
        // does.
        for (auto gap = text.find("{}"); gap != text.npos; gap = text.find("{}", gap))
            text.replace(gap, 2, name);
        return text;
    }

    // Where a button of that name exists, it gets the operation.
    void AddButtons(const ComponentClass& type, std::vector<std::string>& children) {
        for (const Operation& operation : type.Operations()) {
            const std::string thing = ClickedThing(operation);
            if (thing.empty())
                continue;
            const std::string name = thing + "Button", click = R"("Button": )" + Quoted(operation.Name);
            // Must match to the letter how ChildFor begins a Button, because the child is
            // recognised by this text. OnClickClose looks for "CloseButton".
            const std::string start = R"({"From": "UI2/Parts/Button", "Name": )" + Quoted(name);
            const auto child =
                std::ranges::find_if(children, [&](const auto& text) { return text.starts_with(start); });
            // A button inside the part goes first, then a child that a reference has already made,
            // and a new button comes last. The click is inserted right behind the child's name, so
            // what follows there still joins on.
            if (part.Find(name))
                changes.push_back(Quoted(name) + ": {" + click + "}");
            else if (child != children.end())
                child->insert(start.size(), ", " + click);
            else
                children.push_back(start + ", " + click + R"(, "Parts": {"ButtonLabel": {"Label": )" +
                                   Quoted(thing) + "}}}");
        }
    }

    const Object& part;
    std::vector<const ComponentClass*> open; // whose references are being written, the outermost first
    std::vector<std::string> changes;        // to things inside the part
};

} // namespace

std::string WriteFirstTemplate(const ComponentClass& type, std::string_view part) {
    const auto ready = Files().Load<Template>(part);
    if (!ready)
        throw std::runtime_error("There is no template " + std::string(part) + " to build on");
    // Writer keeps a reference to the tree, so ready must hold the template until the text is
    // written.
    return Writer(ready->Tree()).Write(type, part);
}

} // namespace engine
