#include "app/files/LocalFile.h"

#include "engine/core/Engine.h"
#include "engine/platform/DataFolder.h"
#include "foundation/log/LoggerYelt.h"
#include "foundation/text/JsonSerializer.h"

namespace inn {

static DataFolder& Folder() { return *Engine::Current().Platform().Data; }

bool ReadLocalFile(std::string_view name, const TypeInfo& type, void* value) {
    const auto text = Folder().Read(name);
    if (!text)
        return false;
    try {
        ReadJson(type, value, JsonSerializer::Deserialize(*text));
        return true;
    } catch (const std::exception& error) {
        LoggerYelt::Warning("{0} is damaged and counts as absent: {1}", name, error.what());
        return false;
    }
}

void WriteLocalFile(std::string_view name, const TypeInfo& type, const void* value) {
    Folder().Write(name, WriteJson(type, value));
}

void SaveProcedure::WriteDebugFile(std::string_view name, std::string_view msg) {
    Engine::Current().Platform().Data->Write(name, std::string(msg) + "\n");
}

} // namespace inn
