namespace Tarnwel;

// Hands are 0 left and 1 right; sides are 0 up, 1 down, 2 left and 3 right.
public static partial class GameInput
{
    /// <summary>
    /// A stick gives a command when it is pushed beyond STICK_ON, and keeps giving it until it is back at STICK_OFF.
    /// </summary>
    const float STICK_ON = 0.6f, STICK_OFF = 0.35f;

    /// <summary>Greatest dead zone of a stick that can be set.</summary>
    const float WIDEST_DEAD_ZONE = 0.9f;

    static Vector2 Stick(Gamepad g, int hand) => hand == 0 ? g.LeftStick : g.RightStick;

    /// <summary>
    /// Returns how far a stick is pushed to a side, from −1, the other side, to 1. The pad's dead zone counts as 0.
    /// </summary>
    public static float StickValue(Gamepad g, int hand, int side) => Toward(Stick(g, hand), side);

    /// <summary>Returns how strongly a stick pushes to a side, 0 to 1, with the dead zone that the settings give.</summary>
    public static float StickPush(Gamepad g, int hand, int side)
    {
        float push = Toward(hand == 0 ? g.LeftStickRaw : g.RightStickRaw, side);
        return push <= 0 ? 0 : StickX(push);
    }

    /// <summary>Takes the dead zone out of a stick's X or Y, so that the rest of its way goes from 0 to ±1.</summary>
    public static float StickX(float v)
    {
        float dead = Math.Clamp(GameConfig.I.input.stickDeadZone, 0, WIDEST_DEAD_ZONE), size = MathF.Abs(v);
        if (size <= dead) return 0;
        float top = MathF.Max(Gamepad.FULL_PUSH, dead + 0.05f);
        return MathF.CopySign(Maths.Clamp01((size - dead) / (top - dead)), v);
    }

    public static ButtonControl Trigger(Gamepad g, int hand) => hand == 0 ? g.LeftTrigger : g.RightTrigger;

    static float Toward(Vector2 stick, int side) => side switch { 0 => stick.Y, 1 => -stick.Y, 2 => -stick.X, _ => stick.X };
}
