// The enumerations of a unit. Their numbers reach the animators, the saves and the scene data.
#pragma once

enum class UnitState {
    Idle = 0,
    Moving = 1,
    Attacking = 2,
    Attacking_Strong = 3,
    Staggering = 4,
    Tumbling = 5,
    Death = 6,
    Recovering = 7,   // getting up again
    Throw = 8,
    Birth = 9,
    Fall = 10,       // thrown into the air
    Charging = 11,   // a laser weapon
};

// None: steered by the player or a script. Simple: attacks the first enemy it knows.
enum class AI { None = 0, Zombie = 1, Simple = 2 };

enum class AI_Order_State { Idle = 0, Attack = 1, Runaway = 2, GoToMaster = 3, GoToDestination = 4 };

enum class Sex { Male = 0, Female = 1, None = 2 };

enum class SortType { Closest = 0, LowestHP_Ally = 1 };   // whom a radar puts first
