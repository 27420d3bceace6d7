// A player who lives by his guns, and what he has left for them.
#pragma once

class ItemData;

bool isGunman();
int roundsFor(const ItemData& gun);
