// What is enabled in the world: what sees, shows, gives light and can be hit. Components put
// themselves here and take themselves away; everything that looks for them looks here.
#pragma once

#include "engine/world/Living.h"

namespace engine {

class Camera;
class Collider;
class Lamp;
class Renderer;
class Room;

struct LivingWorld {
    Living<Camera> Cameras;
    Living<Renderer> Renderers;
    Living<Lamp> Lamps;
    Living<Room> Rooms;
    Living<Collider> Colliders;
};

// That of the running engine.
LivingWorld& World();

} // namespace engine
