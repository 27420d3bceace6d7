// For whoever brings a body back to life.
#pragma once

class Unit;

void closeLoot(Unit& body);   // its markers go, and nobody can search it any more
