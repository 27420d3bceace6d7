/*
 * Fills and changes images whose colours are already multiplied by their alpha. A surface is
 * converted once, on construction; after that apply() recolours, halved() shrinks and
 * surroundWith() fills the margin. apply() leaves the margin alone and halved() returns an image
 * whose margin is empty, so surroundWith() belongs after both.
 */
#include "engine/drawing/image.h"

#include <SDL_image.h>

namespace engine {

// The vector starts with zeros, so image and margin are transparent at first: 10 by 4 pixels take
// 16 by 10.
Image::Image(int width, int height)
    : width(width), height(height), pixels(static_cast<std::size_t>(width + 2 * margin) * static_cast<std::size_t>(height + 2 * margin)) {}

Image::Image(SDL_Surface* surface) : Image(surface->w, surface->h) {
    constexpr std::uint32_t of_drawings = SDL_PIXELFORMAT_ABGR8888;   // taken as they come: a copy would cost as much again as all that is done here
    if (surface->format->format != of_drawings) {
        SDL_Surface* plain = SDL_ConvertSurfaceFormat(surface, of_drawings, 0);
        // The converted surface takes the place of the original, which is freed here; the last
        // line frees whichever is left.
        SDL_FreeSurface(std::exchange(surface, plain));
    }
    for (int y = 0; y < height; ++y) {
        const auto* from = reinterpret_cast<const std::uint32_t*>(static_cast<const char*>(surface->pixels) + y * surface->pitch);
        std::uint32_t* to = row(y);
        for (int x = 0; x < width; ++x) {
            const std::uint32_t p = from[x], a = p >> 24;
            const auto times = [a](std::uint32_t c) { return ((c & 255) * a + 127) / 255; };
            // Red is the lowest byte of the surface but the third of ours, so red and blue change
            // places. Multiplied by an alpha of 128, 200 becomes 100.
            to[x] = a << 24 | times(p) << 16 | times(p >> 8) << 8 | times(p >> 16);
        }
    }
    SDL_FreeSurface(surface);
}

void Image::surroundWith(Surround surround) {
    if (surround == Surround::Nothing || width == 0 || height == 0) return;
    const auto inside = [&](int at, int length) {
        // For the edge, -1 becomes 0. For the other side, -1 of 10 becomes 9 and 10 becomes 0; the
        // second % is there because C++ leaves a negative remainder.
        return surround == Surround::Edge ? std::clamp(at, 0, length - 1) : (at % length + length) % length;
    };
    for (int y = -margin; y < height + margin; ++y) {
        const std::uint32_t* from = row(inside(y, height));
        std::uint32_t* to = row(y);
        for (int x = -margin; x < width + margin; ++x) to[x] = from[inside(x, width)];
    }
}

namespace {

struct Channels { float a, r, g, b; };   // 0 to 1, alpha multiplied in

constexpr float engraved_line = 0.14f, engraved_edge = 0.06f;   // up to this brightness it is line, and so softly it ends

Channels looked(Channels c, Look look, int stripe) {
    const float grey = 0.3f * c.r + 0.59f * c.g + 0.11f * c.b;   // of what is seen of it: alpha is multiplied in
    // The colours mixed in must be multiplied by c.a like the pixel's own: white on a half
    // transparent pixel is 0.5.
    const auto mix = [&](float share, float r, float g, float b, float alpha) {
        return Channels{c.a * alpha, lerp(c.r, r, share) * alpha, lerp(c.g, g, share) * alpha, lerp(c.b, b, share) * alpha};
    };
    switch (look) {
        case Look::Normal: return c;
        case Look::WhiteFlash: return mix(0.9f, c.a, c.a, c.a, 1);
        case Look::Frozen: return mix(0.8f, 0.35f * c.a + 0.55f * grey, 0.6f * c.a + 0.4f * grey, 0.8f * c.a + 0.2f * grey, 1);
        case Look::Ghost: return mix(0.85f, 0.25f * c.a + 0.7f * grey, 0.35f * c.a + 0.65f * grey, 0.4f * c.a + 0.6f * grey, 0.5f);
        case Look::PhaseShift: return mix(0.8f, 0.35f * c.a + 0.6f * grey, 0.1f * c.a + 0.5f * grey, 0.55f * c.a + 0.45f * grey, 0.6f);
        // Dark lines stay, all else is pale and a little lighter where it was light.
        case Look::Engraved: {
            // Dividing by alpha gives the true brightness. At 0.14 and darker it is all line, from
            // 0.2 on none, at 0.17 half. apply() skips pixels of 0, so 0 is never divided by 0
            // here.
            const float light = std::clamp(grey / c.a, 0.f, 1.f), drawn = std::clamp((light - engraved_line) / engraved_edge, 0.f, 1.f);
            const auto tone = [&](float line, float dim, float bright) { return c.a * lerp(line, lerp(dim, bright, light), drawn); };
            return {c.a, tone(0.165f, 0.56f, 0.957f), tone(0.11f, 0.49f, 0.902f), tone(0.1f, 0.4f, 0.784f)};
        }
        case Look::Hologram: return mix(0.95f, 0.1f * c.a + 0.3f * grey, 0.5f * c.a + 0.5f * grey, 0.6f * c.a + 0.4f * grey, stripe % 2 ? 0.4f : 0.8f);
    }
    return c;
}

}  // namespace

void Image::apply(Look look) {
    if (look == Look::Normal) return;
    for (int y = 0; y < height; ++y) {
        // Stripes are 2.5 pixels of the original picture high, so they look alike at each scale.
        // At scale 1, rows 0 to 2 are stripe 0, rows 3 and 4 are stripe 1.
        const int stripe = static_cast<int>(static_cast<float>(y) / (2.5f * scale));
        for (std::uint32_t *p = row(y), *end = p + width; p < end; ++p) {
            if (!*p) continue;
            const auto share = [p](int shift) { return static_cast<float>(*p >> shift & 255) / 255; };
            const auto byte = [](float c) { return static_cast<std::uint32_t>(std::clamp(c, 0.f, 1.f) * 255 + 0.5f); };
            const Channels c = looked({share(24), share(16), share(8), share(0)}, look, stripe);
            *p = byte(c.a) << 24 | byte(c.r) << 16 | byte(c.g) << 8 | byte(c.b);
        }
    }
}

Image Image::halved() const {
    // An odd size rounds up: 5 becomes 3, and the last column then takes its second half from the
    // margin.
    Image half((width + 1) / 2, (height + 1) / 2);
    half.scale = scale / 2;
    for (int y = 0; y < half.height; ++y)
        for (int x = 0; x < half.width; ++x) {
            const std::uint32_t *upper = row(2 * y) + 2 * x, *lower = row(2 * y + 1) + 2 * x;
            std::uint32_t mean = 0;
            for (int shift = 0; shift < 32; shift += 8) {
                const auto c = [shift](std::uint32_t p) { return p >> shift & 255; };
                // Rounded to the nearest: 255, 255, 0 and 0 give 128. As alpha is multiplied in,
                // transparent pixels bring in no colour of their own.
                mean |= (c(upper[0]) + c(upper[1]) + c(lower[0]) + c(lower[1]) + 2) / 4 << shift;
            }
            half.row(y)[x] = mean;
        }
    return half;
}

bool Image::savePng(const std::string& path) const {
    // The file has no alpha, which leaves the picture as it looks on black.
    SDL_Surface* surface = SDL_CreateRGBSurfaceWithFormat(0, width, height, 24, SDL_PIXELFORMAT_RGB24);
    for (int y = 0; y < height; ++y) {
        auto* to = static_cast<std::uint8_t*>(surface->pixels) + y * surface->pitch;
        for (int x = 0; x < width; ++x)
            for (int shift : {16, 8, 0}) *to++ = static_cast<std::uint8_t>(row(y)[x] >> shift);
    }
    const bool saved = IMG_SavePNG(surface, path.c_str()) == 0;
    SDL_FreeSurface(surface);
    return saved;
}

std::uint32_t pixel(Color color) {
    const auto byte = [](float c) { return static_cast<std::uint32_t>(std::clamp(c, 0.f, 1.f) * 255 + 0.5f); };
    // Half transparent (1, 0.5, 0) becomes 0x80804000.
    return byte(color.a) << 24 | byte(color.r * color.a) << 16 | byte(color.g * color.a) << 8 | byte(color.b * color.a);
}

}  // namespace engine
