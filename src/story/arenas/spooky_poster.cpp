#include "engine/core/not_built.h"
#include "story/arenas/spooky_poster.h"

void SpookyPoster::OnLeft() { notBuilt("SpookyPoster::OnLeft"); }
void SpookyPoster::OnRight() { notBuilt("SpookyPoster::OnRight"); }
void SpookyPoster::OnComplete() { notBuilt("SpookyPoster::OnComplete"); }
