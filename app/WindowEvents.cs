using SDL;
using static SDL.SDL3;

namespace Airport.App;

/// <summary>What the player and the system do with the window.</summary>
sealed unsafe partial class Window
{
    const long Mouse = 0;       // fingers have numbers from 1
    int buttons;                // small hands press any of them, and several at once

    /// <summary>The saved value that says whether the window filled the screen.</summary>
    public const string FullScreen = "FullScreen";

    void Hear(in SDL_Event e, World world)
    {
        var input = world.Input;
        float density = Density;
        // who touches the window plays, whichever window has the keyboard
        if (e.Type is SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN or SDL_EventType.SDL_EVENT_FINGER_DOWN) input.Minimised(false);
        switch (e.Type)
        {
            case SDL_EventType.SDL_EVENT_QUIT:
            case SDL_EventType.SDL_EVENT_WINDOW_CLOSE_REQUESTED:
                IsClosed = true;
                break;

            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN:
                buttons |= 1 << e.button.button;
                input.PointerDown(Mouse, e.button.x * density, e.button.y * density);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP:
                buttons &= ~(1 << e.button.button);
                if (buttons == 0) input.PointerUp(Mouse, e.button.x * density, e.button.y * density);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                input.PointerMove(Mouse, e.motion.x * density, e.motion.y * density);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                input.Wheel(e.wheel.y);
                break;

            case SDL_EventType.SDL_EVENT_FINGER_DOWN:
            case SDL_EventType.SDL_EVENT_FINGER_MOTION:
            case SDL_EventType.SDL_EVENT_FINGER_UP:
                var (width, height) = Pixels;
                float x = e.tfinger.x * width, y = e.tfinger.y * height;
                long finger = 1 + (long)e.tfinger.fingerID;
                if (e.Type == SDL_EventType.SDL_EVENT_FINGER_DOWN) input.PointerDown(finger, x, y);
                else if (e.Type == SDL_EventType.SDL_EVENT_FINGER_UP) input.PointerUp(finger, x, y);
                else input.PointerMove(finger, x, y);
                break;
            case SDL_EventType.SDL_EVENT_FINGER_CANCELED:
                input.PointerCancel(1 + (long)e.tfinger.fingerID);
                break;

            case SDL_EventType.SDL_EVENT_KEY_DOWN when e.key.scancode == SDL_Scancode.SDL_SCANCODE_F11:
                if (!e.key.repeat) SDL_SetWindowFullscreen(window, !Is(SDL_WindowFlags.SDL_WINDOW_FULLSCREEN));
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN when KeyOf(e.key.scancode) is { } key:
                input.KeyDown(key);
                break;
            case SDL_EventType.SDL_EVENT_KEY_UP when KeyOf(e.key.scancode) is { } key:
                input.KeyUp(key);
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                input.Type(e.text.GetText() ?? "");
                break;

            // a window behind another one waits like one that was put away: nobody would see what happens in it
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED:
                input.FocusChanged(true);
                input.Minimised(false);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                buttons = 0;
                input.FocusChanged(false);
                input.Minimised(true);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_ENTER_FULLSCREEN: world.Saved.Set(FullScreen, 1); break;
            case SDL_EventType.SDL_EVENT_WINDOW_LEAVE_FULLSCREEN: world.Saved.Set(FullScreen, 0); break;
            case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED: input.Minimised(true); break;
            case SDL_EventType.SDL_EVENT_WINDOW_RESTORED:
            case SDL_EventType.SDL_EVENT_WINDOW_MAXIMIZED:
            case SDL_EventType.SDL_EVENT_WINDOW_EXPOSED:
            case SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED:
                isStale = true;
                break;
        }
    }

    static Key? KeyOf(SDL_Scancode code) => code switch
    {
        SDL_Scancode.SDL_SCANCODE_ESCAPE or SDL_Scancode.SDL_SCANCODE_AC_BACK => Key.Escape,
        SDL_Scancode.SDL_SCANCODE_SPACE => Key.Space,
        SDL_Scancode.SDL_SCANCODE_RETURN or SDL_Scancode.SDL_SCANCODE_KP_ENTER => Key.Enter,
        SDL_Scancode.SDL_SCANCODE_BACKSPACE => Key.Backspace,
        SDL_Scancode.SDL_SCANCODE_DELETE => Key.Delete,
        SDL_Scancode.SDL_SCANCODE_TAB => Key.Tab,
        SDL_Scancode.SDL_SCANCODE_LEFT => Key.Left,
        SDL_Scancode.SDL_SCANCODE_RIGHT => Key.Right,
        SDL_Scancode.SDL_SCANCODE_UP => Key.Up,
        SDL_Scancode.SDL_SCANCODE_DOWN => Key.Down,
        SDL_Scancode.SDL_SCANCODE_HOME => Key.Home,
        SDL_Scancode.SDL_SCANCODE_END => Key.End,
        SDL_Scancode.SDL_SCANCODE_F1 => Key.F1,
        SDL_Scancode.SDL_SCANCODE_A => Key.A,
        SDL_Scancode.SDL_SCANCODE_Q => Key.Q,
        _ => null,
    };
}
