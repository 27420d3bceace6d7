#include "engine/program/program.h"

int main(int count, char** arguments) { return engine::runGame(count, arguments); }
