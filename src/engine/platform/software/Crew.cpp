#include "engine/platform/software/Crew.h"

namespace engine {

Crew::Crew(int size) : together(size) {
    for (int i = 1; i < size; ++i)
        others.emplace_back([this] {
            for (;;) {
                together.arrive_and_wait();
                if (!work)
                    return;
                TakePart();
                together.arrive_and_wait();
            }
        });
}

Crew::~Crew() {
    work = nullptr;
    together.arrive_and_wait();
}

void Crew::Share(int newCount, const std::function<void(int)>& newWork) {
    work = &newWork;
    count = newCount;
    next = 0;
    together.arrive_and_wait();
    TakePart();
    together.arrive_and_wait();
}

void Crew::TakePart() {
    for (int i = next++; i < count; i = next++)
        (*work)(i);
}

} // namespace engine
