/*
 * Turns a template's JSON into a tree of nodes. Read starts a node, as a copy of another
 * template's where "From" names one, and Change lays the JSON over it: first the changes to parts
 * inside, then each member as the object's own or as a component. "Children" leads back to Read,
 * and a part's change back to Change. Complain notes a mistake with its place, and reading goes
 * on.
 */
#include "engine/templates/TemplateNode.h"

#include "engine/binding/ComponentClass.h"
#include "engine/binding/FieldType.h"
#include "engine/templates/Template.h"

#include <algorithm>

namespace engine {

namespace {

class NodeReader {
public:
    NodeReader(Resources& files, Problems& problems) : files(files), problems(problems) {}

    TemplateNode Read(const JsonValue& json, std::string_view name = {}) {
        // Lasts until Read returns, so complaints from further down show the whole way. A name is
        // given for a template's top object; a child goes by what its JSON says.
        const Inside inside(place, name.empty() ? NameIn(json) : std::string(name));
        TemplateNode node;
        node.Name = name;
        if (const JsonValue from = json["From"]; !from.IsMissing()) {
            const auto path = from.As<std::string>();
            // The node becomes a copy, so what is changed below does not reach the base, on which
            // others may build too. Without a base it starts out empty and still takes the rest of
            // the JSON.
            if (const auto base = files.Load<Template>(path))
                node = WithName(base->Node(), name);
            else
                Complain("there is no template " + path + " to build on");
        }
        Change(node, json);
        return node;
    }

    void Change(TemplateNode& node, const JsonValue& json) {
        if (json.Type() != JsonValue::Kind::Object)
            return Complain("an object is written in braces");
        ChangeParts(node, json["Parts"]); // first, since what is added may have the same names
        for (const auto& [key, value] : json.Members()) {
            // Caught for each member, so a wrong value does not keep the members after it from
            // being read.
            try {
                if (!SetOwn(node, key, value))
                    SetComponent(node, key, value);
            } catch (const JsonError& error) {
                Complain(key + ": " + error.what());
            }
        }
    }

private:
    // One more step on the way to what is being read, "UiWinPub/Rows".
    class Inside {
    public:
        // outer takes the way as it was before the step is added, and the destructor brings it
        // back, also when a JsonError leaves the scope.
        Inside(std::string& place, const std::string& step) : place(place), outer(place) {
            place += (place.empty() ? "" : "/") + step;
        }
        ~Inside() { place = outer; }

    private:
        std::string& place;
        const std::string outer;
    };

    static std::string NameIn(const JsonValue& json) {
        // An object without a name of its own is told by the template it builds on.
        for (const char* const key : {"Name", "From"})
            if (const JsonValue text = json[key]; text.Type() == JsonValue::Kind::Text)
                return text.As<std::string>();
        return "an object without a name";
    }

    // What builds on another keeps that one's name, unless it has a file's name of its own.
    static TemplateNode WithName(TemplateNode node, std::string_view name) {
        if (!name.empty())
            node.Name = name;
        return node;
    }

    // Says whether the key is the object's own, so that others go on to SetComponent. "From" and
    // "Parts" count as well, though nothing is set: Read and Change have dealt with them. A single
    // number is the third value of a rotation but all three of a scale: 90 gives {0, 0, 90}, 2
    // gives {2, 2, 2}. Children are added behind those of the base.
    bool SetOwn(TemplateNode& node, const std::string& key, const JsonValue& value) {
        if (key == "Name")
            node.Name = value.As<std::string>();
        else if (key == "Active")
            node.Active = value.As<bool>();
        else if (key == "Layer")
            node.Layer = value.As<int>();
        else if (key == "Position")
            ReadField(node.Position, value);
        else if (key == "Rotation" && value.Type() == JsonValue::Kind::Number)
            node.Rotation = {0, 0, value.As<float>()};
        else if (key == "Rotation")
            ReadField(node.Rotation, value);
        else if (key == "Scale" && value.Type() == JsonValue::Kind::Number)
            node.Scale = Vec3(value.As<float>());
        else if (key == "Scale")
            ReadField(node.Scale, value);
        else if (key == "Children")
            for (const JsonValue& child : value.Items())
                node.Children.push_back(Read(child));
        else
            return key == "From" || key == "Parts";
        return true;
    }

    void SetComponent(TemplateNode& node, const std::string& name, const JsonValue& value) {
        const ComponentClass* const type = ComponentClass::Find(name);
        if (!type || type->IsAbstract())
            return Complain("there is no component class " + name);
        // A component that the base has is changed, not added again, and keeps the settings that
        // are not named here.
        auto component = std::find_if(node.Components.begin(), node.Components.end(),
                                      [&](const ComponentNode& known) { return known.Class == type; });
        // Inserting may move the components, so the iterator is taken anew from the call.
        if (component == node.Components.end())
            component = node.Components.insert(component, {type, {}});
        // Braces set fields by name, and empty ones just add the component. Any other value goes
        // to the main field: where that is Text, "Close" does the same as {"Text": "Close"}.
        if (value.Type() == JsonValue::Kind::Object) {
            for (const auto& [field, setting] : value.Members())
                Set(*component, field, setting);
        } else if (const BindableField* const main = type->MainField()) {
            Set(*component, std::string(main->Name), value);
        } else {
            Complain(name + " has no field of its own to set");
        }
    }

    // Overwrites a setting in its place, so each field is listed once. Whether the class has such
    // a field is not looked at here.
    static void Set(ComponentNode& component, const std::string& field, const JsonValue& value) {
        for (auto& [name, setting] : component.Settings) {
            if (name == field) {
                setting = value;
                return;
            }
        }
        component.Settings.emplace_back(field, value);
    }

    void ChangeParts(TemplateNode& node, const JsonValue& parts) {
        for (const auto& [name, change] : parts.Members()) {
            // Searched anew for each name, since a change may add children and so move the nodes
            // that earlier pointers led to.
            std::vector<TemplateNode*> found;
            FindParts(node, name, found);
            const Inside inside(place, name);
            // With two parts of one name it is not clear which is meant, so neither is changed.
            if (found.size() == 1)
                Change(*found.front(), change);
            else
                Complain(std::to_string(found.size()) + " parts have this name");
        }
    }

    // Looks at all levels below the node, not at the node itself, and goes on inside a match, so
    // that a second one further down is counted too.
    static void FindParts(TemplateNode& node, std::string_view name, std::vector<TemplateNode*>& found) {
        for (TemplateNode& child : node.Children) {
            if (child.Name == name)
                found.push_back(&child);
            FindParts(child, name, found);
        }
    }

    void Complain(const std::string& what) { problems.push_back(place + ": " + what); }

    Resources& files;
    Problems& problems;
    std::string place;
};

} // namespace

TemplateNode ReadTemplate(const JsonValue& json, std::string_view name, Resources& files,
                          Problems& problems) {
    // Each template gets a reader of its own, so the places in its complaints begin at its own top
    // object.
    return NodeReader(files, problems).Read(json, name);
}

} // namespace engine
