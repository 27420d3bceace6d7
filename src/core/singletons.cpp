/*
 * Publishes the translator as it starts; the start-up waits for this.
 */
#include "core/translator.h"

void Translator::onStart() { instance = this; }
