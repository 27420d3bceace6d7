/*
 * Keeps one SDL window with its renderer and one streaming texture in variables that Window's
 * calls share. open() has to come before show(), rest() and setIcon(), which use these without
 * asking whether they exist. A finished picture goes from show() into the texture, and from there
 * showAgain() stretches it over the whole window, presents it and waits for the next turn.
 * handleEvents() empties SDL's queue, keeps the keys for full screen to itself and hands the rest
 * to Input.
 */
#include "engine/platform/window.h"

#include "engine/drawing/image.h"
#include "engine/input/input.h"

#include <SDL.h>

namespace engine {

namespace {

constexpr int first_width = 1280, first_height = 720, least_width = 640, least_height = 360;

SDL_Window* window = nullptr;
SDL_Renderer* renderer = nullptr;
SDL_Texture* texture = nullptr;
Vec2 textureSize;
bool toldToClose = false;
int wantedFrameRate = 0;
std::uint64_t nextFrameAt = 0;

// The screen paces us where it can; a wanted rate, or a screen that doesn't, needs a pause of our own.
void waitForTurn() {
    const int rate = wantedFrameRate > 0 ? wantedFrameRate : 240;
    const std::uint64_t second = SDL_GetPerformanceFrequency(), now = SDL_GetPerformanceCounter();
    // Performance ticks become whole milliseconds, rounded down: with 1,000,000 ticks a second and
    // 16,666 left, the pause is 16 ms.
    if (now < nextFrameAt) SDL_Delay(static_cast<std::uint32_t>((nextFrameAt - now) * 1000 / second));
    // Counting from the planned time keeps small errors of the pause from adding up. After a late
    // frame it counts from now, so that lost turns aren't made up for in a rush.
    nextFrameAt = std::max(nextFrameAt, now) + second / static_cast<std::uint64_t>(rate);
}

// Without a graphics card the system imitates one, and every picture takes a detour that costs as much as drawing it.
bool isImitated(SDL_Renderer* card) {
    SDL_RendererInfo info;
    if (SDL_GetRendererInfo(card, &info) != 0 || !std::string_view(info.name).starts_with("opengl")) return false;
    constexpr unsigned name_of_the_card = 0x1F01;
    // Needs a current OpenGL context, which creating the renderer has left behind; hence the look
    // at the renderer's name first.
    const auto ask = reinterpret_cast<const char* (*)(unsigned)>(SDL_GL_GetProcAddress("glGetString"));
    const char* name = ask ? ask(name_of_the_card) : nullptr;
    return name && (std::string_view(name).find("llvmpipe") != std::string_view::npos);
}

[[noreturn]] void fail(const std::string& what) { throw std::runtime_error(what + ": " + SDL_GetError()); }

}  // namespace

void Window::open(const std::string& title, bool fullScreen) {
    if (window) return;
    if (SDL_InitSubSystem(SDL_INIT_VIDEO) != 0) fail("There is no display to open a window on");
    // Where there is no display, SDL still finds a driver whose window nobody sees.
    if (!std::getenv("SDL_VIDEODRIVER") && SDL_GetCurrentVideoDriver() == std::string_view("offscreen"))
        throw std::runtime_error("There is no display to open a window on. With --script the game plays without one");
    // SDL reads this when a texture is made, so it has to be set before the first show().
    SDL_SetHint(SDL_HINT_RENDER_SCALE_QUALITY, "linear");
    SDL_SetHint(SDL_HINT_QUIT_ON_LAST_WINDOW_CLOSE, "0");   // its button is a wish; only a signal ends the game unasked
    const int flags = SDL_WINDOW_RESIZABLE | (fullScreen ? SDL_WINDOW_FULLSCREEN_DESKTOP : 0);
    window = SDL_CreateWindow(title.c_str(), SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, first_width, first_height, static_cast<std::uint32_t>(flags));
    if (!window) fail("The window can't be opened");
    SDL_SetWindowMinimumSize(window, least_width, least_height);
    renderer = SDL_CreateRenderer(window, -1, SDL_RENDERER_PRESENTVSYNC);
    if (renderer && isImitated(renderer)) {
        // The null left here leads on to the software renderer below, just as when no renderer
        // could be made.
        SDL_DestroyRenderer(std::exchange(renderer, nullptr));
        // Otherwise SDL would be free to bring the software renderer's surface to the screen
        // through OpenGL again.
        SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0");
    }
    if (!renderer) renderer = SDL_CreateRenderer(window, -1, SDL_RENDERER_SOFTWARE);
    if (!renderer) fail("Nothing can be drawn into the window");
    SDL_StartTextInput();
}

void Window::setIcon(const Image& picture) {
    auto* pixels = const_cast<std::uint32_t*>(picture.row(0));   // only read
    // The surface borrows the pixels, and freeing it leaves them alone; SDL keeps a copy of its
    // own for the icon. The stride counts pixels of 4 bytes, while SDL wants bytes.
    SDL_Surface* icon = SDL_CreateRGBSurfaceWithFormatFrom(pixels, picture.width, picture.height, 32, picture.stride() * 4, SDL_PIXELFORMAT_ARGB8888);
    SDL_SetWindowIcon(window, icon);
    SDL_FreeSurface(icon);
}

void Window::close() {
    // The texture goes first, because destroying the renderer frees its textures too. The nulls
    // below let open() start afresh.
    if (texture) SDL_DestroyTexture(texture);
    if (renderer) SDL_DestroyRenderer(renderer);
    if (window) SDL_DestroyWindow(window);
    texture = nullptr;
    renderer = nullptr;
    window = nullptr;
}

bool Window::isOpen() { return window != nullptr; }
bool Window::isAway() {
    static bool wasHere = false;   // some windows never get the keyboard, and are watched all the same
    const bool isHere = window && (SDL_GetWindowFlags(window) & SDL_WINDOW_INPUT_FOCUS);
    wasHere |= isHere;
    return wasHere && !isHere;
}

void Window::comeForward() { SDL_RaiseWindow(window); }

bool Window::wasToldToClose() { return std::exchange(toldToClose, false); }

bool Window::handleEvents() {
    bool goesOn = true;
    for (SDL_Event event; SDL_PollEvent(&event);) {
        if (event.type == SDL_QUIT) goesOn = false;
        if (event.type == SDL_WINDOWEVENT && event.window.event == SDL_WINDOWEVENT_CLOSE) toldToClose = true;
        const bool altEnter = event.type == SDL_KEYDOWN && event.key.keysym.sym == SDLK_RETURN && (event.key.keysym.mod & KMOD_ALT);
        if (altEnter || (event.type == SDL_KEYDOWN && event.key.keysym.sym == SDLK_F11)) {
            // A key held down sends repeats, which would flip the mode to and fro. They are
            // swallowed all the same.
            if (!event.key.repeat) setFullScreen(!isFullScreen());
            continue;
        }
        Input::take(event);
    }
    return goesOn;
}

void Window::show(const Image& picture) {
    const Vec2 size{static_cast<float>(picture.width), static_cast<float>(picture.height)};
    if (!texture || textureSize != size) {
        if (texture) SDL_DestroyTexture(texture);
        texture = SDL_CreateTexture(renderer, SDL_PIXELFORMAT_ARGB8888, SDL_TEXTUREACCESS_STREAMING, picture.width, picture.height);
        if (!texture) fail("The picture doesn't fit into the window");
        SDL_SetTextureBlendMode(texture, SDL_BLENDMODE_NONE);
        textureSize = size;
    }
    SDL_UpdateTexture(texture, nullptr, picture.row(0), picture.stride() * 4);
    showAgain();
}

void Window::rest() {
    // With no place given to put it, the event stays in the queue for handleEvents(). After half a
    // second without one, nothing is painted.
    if (!SDL_WaitEventTimeout(nullptr, 500)) return;   // what uncovers the window is an event
    if (texture) SDL_RenderCopy(renderer, texture, nullptr, nullptr);
    SDL_RenderPresent(renderer);
}

void Window::showAgain() {
    if (texture) SDL_RenderCopy(renderer, texture, nullptr, nullptr);
    SDL_RenderPresent(renderer);
    waitForTurn();
}

Vec2 Window::size() {
    int width = first_width, height = first_height;
    if (renderer) SDL_GetRendererOutputSize(renderer, &width, &height);
    return {static_cast<float>(std::max(1, width)), static_cast<float>(std::max(1, height))};
}

void Window::setFullScreen(bool on) {
    if (window && on != isFullScreen()) SDL_SetWindowFullscreen(window, on ? SDL_WINDOW_FULLSCREEN_DESKTOP : 0);
}
// The desktop mode is made of several bits, one of them shared with plain full screen, so all of
// them must match.
bool Window::isFullScreen() { return window && (SDL_GetWindowFlags(window) & SDL_WINDOW_FULLSCREEN_DESKTOP) == SDL_WINDOW_FULLSCREEN_DESKTOP; }

void Window::setFrameRate(int framesPerSecond) { wantedFrameRate = std::max(0, framesPerSecond); }
void Window::keepAwake(bool on) { on ? SDL_DisableScreenSaver() : SDL_EnableScreenSaver(); }

}  // namespace engine
