#include "engine/core/Bind.h"

#include <algorithm>
#include <iterator>

namespace engine {

AnyEvent::Token AnyEvent::Add(void* call, void (*destroy)(void*)) {
    if (!handlers)
        handlers = std::make_shared<Handlers>();
    const Token token = ++handlers->Last;
    (handlers->Raising ? handlers->Added : handlers->Entries).push_back({token, {call, destroy}});
    return token;
}

void AnyEvent::Remove(Token token) {
    Drop([token](const Entry& entry) { return entry.Id == token; });
}

void AnyEvent::Clear() {
    Drop([](const Entry&) { return true; });
}

template <class Condition> void AnyEvent::Drop(Condition isMeant) {
    if (!handlers)
        return;
    std::erase_if(handlers->Added, isMeant);
    for (Entry& entry : handlers->Entries)
        if (isMeant(entry))
            entry.Id = 0;
    if (!handlers->Raising)
        handlers->Settle();
}

void AnyEvent::Handlers::Settle() {
    std::erase_if(Entries, [](const Entry& entry) { return entry.Id == 0; });
    std::move(Added.begin(), Added.end(), std::back_inserter(Entries));
    Added.clear();
}

} // namespace engine
