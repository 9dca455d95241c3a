/*
 * Turns a TemplateNode into a tree of objects in two steps. MakeObject goes down the nodes and
 * sets what can be read at once, while references and events are put aside in unbound. When the
 * whole tree stands, Build binds these by looking for names in it. A wrong setting adds a line to
 * problems and the work goes on, so one pass gathers the complaints of the whole template.
 */
#include "engine/templates/TreeBuilder.h"

#include "engine/binding/FieldType.h"
#include "engine/binding/Names.h"
#include "engine/core/Component.h"
#include "engine/templates/Style.h"

#include <algorithm>

namespace engine {

namespace {

// "UiWinPub/Rows/Icon"
std::string PlaceOf(const Object& object) {
    const Ref<Object> parent = object.Parent();
    return parent ? PlaceOf(*parent) + "/" + object.Name() : object.Name();
}

} // namespace

std::unique_ptr<Object> TreeBuilder::Build(const TemplateNode& node) {
    auto tree = MakeObject(node, nullptr);
    // A name may belong to an object that is made later than the component that refers to it, so
    // this has to wait until MakeObject has returned for the root.
    for (const Unbound& field : unbound) {
        if (field.Field->Type->Event)
            BindEvent(field);
        else
            BindReference(field);
    }
    // The entries point to this tree's components. Left here, they would be bound again by the
    // next Build, when that tree may be gone.
    unbound.clear();
    return tree;
}

std::unique_ptr<Object> TreeBuilder::MakeObject(const TemplateNode& node, Object* parent) {
    std::unique_ptr<Object> object(new Object(node.Name));
    object->parent = parent;
    object->selfActive = node.Active;
    // The parent's layer is set before its children are made, so a layer passes down through nodes
    // that state none: below a parent on 5 they get 5. A root without one gets 0.
    object->layer = node.Layer.value_or(parent ? parent->layer : 0);
    object->localPosition = node.Position;
    object->localRotation = FromEuler(node.Rotation);
    object->localScale = node.Scale;
    for (const ComponentNode& component : node.Components)
        MakeComponent(component, *object);
    for (const TemplateNode& child : node.Children)
        object->children.push_back(MakeObject(child, object.get()).release());
    return object;
}

void TreeBuilder::MakeComponent(const ComponentNode& node, Object& object) {
    Component& component = object.Put(*node.Class);
    // The style goes first, wherever it stands among the settings, so that the node's own settings
    // overwrite those of the style.
    for (const auto& [name, value] : node.Settings)
        if (name == "Style")
            SetStyle(component, value);
    for (const auto& [name, value] : node.Settings) {
        if (name == "Enabled")
            component.enabled = value.As(true);
        else if (name != "Style")
            SetField(component, name, value);
    }
    // At this point the plain fields are set, but references and events are not bound and the
    // object's children do not exist yet.
    component.OnTemplateRead();
    // References that the template does not mention look for their fields' names.
    for (const BindableField& field : node.Class->Fields()) {
        const auto isStated = [&](const auto& setting) { return setting.first == field.Name; };
        if (field.Type->References && std::none_of(node.Settings.begin(), node.Settings.end(), isStated))
            unbound.push_back({&component, &field, {}});
    }
}

void TreeBuilder::SetStyle(Component& component, const JsonValue& value) {
    const auto name = value.As<std::string>();
    const JsonValue style = StyleOf(component.Class().Name(), name);
    if (style.IsMissing())
        return Complain(component, "Style", "the theme has no style " + name);
    for (const auto& [field, setting] : style.Members())
        SetField(component, field, setting);
}

void TreeBuilder::SetField(Component& component, const std::string& name, const JsonValue& value) {
    const BindableField* const field = component.Class().FindField(name);
    if (!field)
        return Complain(component, name, "there is no such field");
    // A type without Read must have Event or References, since Build goes on to use one of the
    // two. The value is kept until then.
    if (!field->Type->Read) {
        unbound.push_back({&component, field, value});
        return;
    }
    // A value that cannot be read costs one complaint; the settings after it are still applied.
    try {
        field->Type->Read(field->In(component), value);
    } catch (const std::exception& error) {
        Complain(component, name, error.what());
    }
}

// Takes a missing value (search by the field's own name), one name, a list of names, or null.
// Whatever was found is set at the end, so after a complaint the field holds the remaining targets
// or none.
void TreeBuilder::BindReference(const Unbound& field) {
    const ReferenceAccess& access = *field.Field->Type->References;
    const Object& object = field.Owner->Owner();
    std::vector<Tracked*> targets;
    // Exactly one fit is taken. Several are a problem in every case; none is accepted silently if
    // the field is optional and the template does not mention it.
    const auto add = [&](std::string_view name, const std::vector<Tracked*>& found) {
        if (found.size() == 1)
            targets.push_back(found.front());
        else if (!found.empty() || !access.IsOptional || !field.Stated.IsMissing())
            Complain(*field.Owner, field.Field->Name,
                     found.empty()
                         ? "nothing named " + std::string(name) + " fits"
                         : std::to_string(found.size()) + " objects named " + std::string(name) + " fit");
    };

    if (field.Stated.IsMissing()) {
        add(field.Field->Name, FindByFieldName(object, *field.Field));
    } else if (field.Stated.Type() == JsonValue::Kind::Text) {
        const auto name = field.Stated.As<std::string>();
        add(name, FindNamed(object, name, access.Wanted()));
    } else if (access.IsList) {
        // A null keeps its place in the list, but a name that fails adds nothing: if "A" is not
        // found, ["A", null, "B"] becomes null and B.
        for (const JsonValue& item : field.Stated.Items())
            if (item.Type() == JsonValue::Kind::Null)
                targets.push_back(nullptr);
            else
                add(item.As<std::string>(), FindNamed(object, item.As<std::string>(), access.Wanted()));
    } else if (field.Stated.Type() != JsonValue::Kind::Null) {
        Complain(*field.Owner, field.Field->Name, "a reference is the name of an object, or null");
    }
    access.Set(field.Field->In(*field.Owner), targets);
}

// Windows, rows and icons have fields of the same names: what lies below a component with such a
// field is that component's.
std::vector<Tracked*> TreeBuilder::FindByFieldName(const Object& object, const BindableField& field) const {
    std::vector<Tracked*> found;
    const ComponentClass* const wanted = field.Type->References->Wanted();
    const auto hasSuchField = [&](const auto& component) {
        return component->Class().FindField(field.Name) != nullptr;
    };
    // A lambda has no name for itself inside its body, so it is handed itself as an argument in
    // order to recurse.
    const auto searchBelow = [&](const auto& self, const Object& parent) -> void {
        for (const Object* const child : parent.Children()) {
            // A match does not end the search. A second one further down is found as well, and
            // BindReference then reports both as ambiguous.
            if (child->Name() == field.Name)
                if (Tracked* const part = PartOf(*child, wanted))
                    found.push_back(part);
            // Such a child can itself be a match, tested above, but the search does not go below
            // it.
            if (std::none_of(child->Components().begin(), child->Components().end(), hasSuchField))
                self(self, *child);
        }
    };
    searchBelow(searchBelow, object);
    return found;
}

void TreeBuilder::BindEvent(const Unbound& field) {
    if (field.Stated.Type() == JsonValue::Kind::Null)
        return;
    const StatedCall call(*field.Owner, field.Stated.As<std::string>());
    const EventAccess& event = *field.Field->Type->Event;
    const Operation* const operation = call.Find();
    if (!operation)
        return Complain(*field.Owner, field.Field->Name, "there is no operation " + call.Name());
    // The argument may be written in the call or come with the event; it is a problem if neither
    // supplies one.
    if (operation->TakesArgument && !call.HasArgument() && !event.HasArgument)
        return Complain(*field.Owner, field.Field->Name, call.Name() + " needs an argument");
    event.Connect(field.Field->In(*field.Owner), call);
}

// Gives lines such as "UiWinPub/Rows/Icon: Button.HoverTnt: there is no such field". The place is
// read from the parents, which MakeObject sets before it makes any component.
void TreeBuilder::Complain(const Component& component, std::string_view field, const std::string& what) {
    problems.push_back(PlaceOf(component.Owner()) + ": " + std::string(component.Class().Name()) + "." +
                       std::string(field) + ": " + what);
}

} // namespace engine
