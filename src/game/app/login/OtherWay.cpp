#include "app/login/OtherWay.h"

#include "app/files/LocalFile.h"
#include "engine/core/Engine.h"
#include "engine/platform/DataFolder.h"

#include <string_view>

namespace inn {

constexpr std::string_view fileName = "otherway.dat";

void OtherWay::Keep(LoginType way) { WriteLocalFile(fileName, way); }
std::optional<LoginType> OtherWay::Kept() { return ReadLocalFile<LoginType>(fileName); }
void OtherWay::Forget() { Engine::Current().Platform().Data->Remove(fileName); }

} // namespace inn
