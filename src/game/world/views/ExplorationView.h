// The view of the main screen with the country that heroes explore.
#pragma once

#include "ui/main/ViewBase.h"

namespace inn {

class ExplorationView : public ViewBase {};

} // namespace inn
