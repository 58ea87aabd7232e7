using SDL;
using static SDL.SDL3;

namespace Tarnwel.Engine;

public sealed unsafe class Mouse : InputDeviceKind<Mouse>
{
    static bool cursorVisible = true;
    static SDL_Cursor* cursor;

    /// <summary>The newest place, and the turns of the wheel, that the next frame will see.</summary>
    Vector2 place, wheel;

    /// <summary>Place where a button has gone down since the last frame; null if none has.</summary>
    Vector2? pressedAt;

    /// <summary>The position in this frame, and the one that the scripts see instead while they get late presses.</summary>
    Vector2 position;
    Vector2? latePosition;

    internal Mouse(string name) : base(name) => buttons = [Left, Right, Middle, Back, Forward];

    /// <summary>
    /// Pixels from the lower left of the window's picture. In the frame in which a button goes down it is where that happened, even
    /// if the mouse has moved on since.
    /// </summary>
    public Vector2 Position => latePosition ?? position;

    /// <summary>Pixels by which the mouse moved since the last frame.</summary>
    public Vector2 Delta { get; private set; }

    /// <summary>Turn of the wheel in this frame, in notches; up and right are positive.</summary>
    public Vector2 Wheel { get; private set; }

    public ButtonControl Left { get; } = new();
    public ButtonControl Right { get; } = new();
    public ButtonControl Middle { get; } = new();
    public ButtonControl Back { get; } = new();
    public ButtonControl Forward { get; } = new();

    internal void Move(Vector2 position)
    {
        if (position == place) return;
        place = position;
        MakeCurrent();
    }

    internal void TurnWheel(Vector2 notches)
    {
        if (notches == default) return;
        wheel += notches;
        MakeCurrent();
    }

    internal void Set(ButtonControl button, bool held)
    {
        if (!button.Set(held)) return;
        if (held) pressedAt = place;
        MakeCurrent();
    }

    /// <summary>Shows the scripts another position in this frame; null for the mouse's own.</summary>
    internal void ShowAt(Vector2? late) => latePosition = late;

    internal override void BeginFrame()
    {
        base.BeginFrame();
        Vector2 now = pressedAt ?? place;
        (Delta, position) = (now - position, now);
        (Wheel, wheel) = (wheel, default);
        pressedAt = latePosition = null;
    }

    /// <summary>Sets a virtual mouse from the next frame on, all but its Back and Forward buttons.</summary>
    public void SetState(Vector2 position, Vector2 wheel = default, bool left = false, bool right = false, bool middle = false)
    {
        Move(position);
        TurnWheel(wheel);
        Set(Left, left);
        Set(Right, right);
        Set(Middle, middle);
    }

    public static bool CursorVisible
    {
        get => cursorVisible;
        set
        {
            cursorVisible = value;
            if (!SystemDevices.HasVideo) return;
            if (value) SDL_ShowCursor();
            else SDL_HideCursor();
        }
    }

    /// <summary>Shows a picture as the cursor, which points with its upper left corner. Null brings back the plain arrow.</summary>
    public static void SetCursor(Texture? picture)
    {
        if (!SystemDevices.HasVideo) return;
        var old = cursor;
        cursor = picture.Lives() ? CursorFrom(picture) : null;
        SDL_SetCursor(cursor == null ? SDL_GetDefaultCursor() : cursor);
        if (old != null) SDL_DestroyCursor(old);
    }

    static SDL_Cursor* CursorFrom(Texture picture)
    {
        int width = picture.Width, height = picture.Height;
        if (picture.Read(new RectInt(0, 0, width, height)) is not { } pixels) return null;
        // The system wants the top row first.
        for (int low = 0, high = height - 1; low < high; low++, high--)
            for (int x = 0; x < width; x++)
                (pixels[low * width + x], pixels[high * width + x]) = (pixels[high * width + x], pixels[low * width + x]);
        fixed (Color32* first = pixels)
        {
            var surface = SDL_CreateSurfaceFrom(width, height, SDL_PIXELFORMAT_RGBA32, (nint)first, width * sizeof(Color32));
            if (surface == null) return null;
            var made = SDL_CreateColorCursor(surface, 0, 0);
            SDL_DestroySurface(surface);
            return made;
        }
    }
}
