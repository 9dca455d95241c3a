#include "engine/binding/StatedCall.h"

#include "engine/core/Component.h"
#include "engine/core/Log.h"

namespace engine {

StatedCall::StatedCall(Component& from, std::string_view statement) : from(from) {
    const auto open = statement.find('(');
    name = statement.substr(0, open);
    if (const auto dot = name.find('.'); dot != name.npos) {
        className = name.substr(0, dot);
        name.erase(0, dot + 1);
    }
    if (open != statement.npos && statement.ends_with(')'))
        argument = statement.substr(open + 1, statement.size() - open - 2);
}

StatedCall StatedCall::For(Component& copy) const {
    StatedCall call = *this;
    call.from = copy;
    return call;
}

const Operation* StatedCall::Find() const {
    const Component* const target = className.empty() ? Target() : nullptr;
    const ComponentClass* const type = target ? &target->Class() : ComponentClass::Find(className);
    return type ? type->FindOperation(name) : nullptr;
}

Component* StatedCall::Target() const {
    const ComponentClass* const wanted =
        className.empty() ? &ClassOf<Component>() : ComponentClass::Find(className);
    for (const Object* object = &from->Owner(); object; object = object->Parent().Get())
        for (const auto& component : object->Components())
            if (wanted && component->Class().IsA(*wanted) && component->Class().FindOperation(name))
                return component.get();
    return nullptr;
}

void StatedCall::Call(const Argument& own) const {
    if (!from)
        return;
    if (Component* const target = Target())
        target->Class().FindOperation(name)->Call(*target, argument ? Argument(*argument) : own);
    else
        Report(Severity::Error, "Nothing above " + from->Owner().Name() + " has an operation " + name);
}

} // namespace engine
