/*
 * Hands the program to the engine, once SaveDesk's frames_wait follows the command line.
 */
#include "core/saves/save_desk.h"
#include "engine/program/program.h"
#include "ui/screens/leaving.h"

int main(int count, char** arguments) {
    SaveDesk::frames_wait = engine::hasScript(count, arguments);
    return engine::runGame(count, arguments, {finishSaving, whenWindowCloses});
}
