// Every running routine of the engine, in the order in which they were started.
#pragma once

namespace engine {

class Component;

class Routines {
public:
    // Goes on with those whose wait has ended.
    void Step();
    // The same for those that wait for the end of the frame.
    void StepEndOfFrame();
    // The host is going: its routines end, innermost frame first, while it is still in memory.
    void EndOf(Component& host);
};

} // namespace engine
