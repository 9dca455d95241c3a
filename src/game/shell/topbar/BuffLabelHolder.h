// Names the boosts of experience and gold that run, each in a line of its own. None shows over a fight,
// whose own figures stand there.
#pragma once

#include "engine/core/Component.h"
#include "engine/ui/Label.h"
#include "foundation/Names.h"
#include "foundation/time/UTCDateTime.h"

#include <string>
#include <vector>

namespace inn {

class BuffLabelHolder : public Component {
public:
    std::vector<Ref<Label>> labels; // room for three
    Ref<Object> Ground;             // below those that are shown

    void OnUpdate() override;

private:
    void ShowBoost(std::string_view format, int& value, UTCDateTime end);
    void ShowLine(std::string text);

    double nextUpdate = 0; // in real time
    std::size_t shown = 0;
};

} // namespace inn
