// Messages that reach the device while the game is closed.
#pragma once

#include "engine/core/Bind.h"
#include "foundation/Names.h"

#include <set>
#include <string>
#include <string_view>

namespace inn {

class PushMessages {
public:
    virtual ~PushMessages() = default;

    virtual void Start() = 0;
    // By the topic's path, "/topics/news".
    virtual void Subscribe(std::string_view topic) = 0;
    virtual void Unsubscribe(std::string_view topic) = 0;

    // Under which the server reaches this device. It may change. Not for logs.
    Event<const std::string&> TokenReceived;
    Event<const std::string&> MessageReceived;
};

// Remembers the topics. Nobody sends anything, and there is no token.
class LocalPushMessages : public PushMessages {
public:
    void Start() override {}
    void Subscribe(std::string_view topic) override { Topics.emplace(topic); }
    void Unsubscribe(std::string_view topic) override { Topics.erase(std::string(topic)); }

    std::set<std::string> Topics;
};

} // namespace inn
