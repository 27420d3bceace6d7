// What a hit is made of, and how dangerous its target is. The numbers are those of the game's data and saved games.
#pragma once

enum class DamageType { Physical = 0, Elemental = 1, True = 2 };

enum class DamageSort { Melee = 0, Range = 1, Explosion = 2, DOT = 3, Ability = 4, None = 5 };   // DOT: damage over time

enum class EnemyClass { Normal = 0, Elite = 1, Boss = 2 };

enum class CamShakeLevel { None = 0, Level1 = 1, Level2 = 2, Level3 = 3, Level4 = 4 };

enum class FX_Attach_Point { Mid = 0, OverHead = 1, FixedMid = 2 };

enum class ThrowableMaterialType { Metal = 0, Wood = 1, Stone = 2 };
