using System.Globalization;

namespace Tarnwel;

// Logs new coordinates in a form that can be copied into code.
public sealed partial class Mover
{
    /// <summary>Pixels that don't count as a move.</summary>
    const float HAIR = 1e-5f;

    /// <summary>Pixels within which a thing still stands where it was left.</summary>
    const float NEAR = 1;

    static string Sign(float shift) => Maths.RoundInt(shift).ToString("+0;-0;0", CultureInfo.InvariantCulture);
    static string Whole(Vector2 v) =>
        string.Create(CultureInfo.InvariantCulture, $"{Maths.RoundInt(v.X)}, {Maths.RoundInt(v.Y)}");
    static string Shift(Vector2 v) => $"сдвиг x {Sign(v.X)}, y {Sign(v.Y)}";
    static string Foot(Entity thing, Vector2 shift) => Numbers(shift + thing.AntennaFoot());

    /// <summary>Tells where a mast's foot, or a thing's part (a pin), was before it was moved, and where it is now.</summary>
    static string Was(Entity thing) =>
        $"основание {Foot(thing, default)} → {Foot(thing, thing.MastNudge)}, {Shift(thing.MastNudge)}";
    static string Was(Pin pin) => $"в листе {pin.Place(default)} → {pin.Place(pin.Nudge)}";
    static bool Moved(Vector2 shift) => shift.LengthSquared() >= HAIR * HAIR;

    void Report(Entity thing)
    {
        string name = SandboxKit.NameOf(thing);
        if (mast)
        {
            if (Moved(thing.MastNudge)) Log.Info($"Мачта: {name} ({thing.GetType().Name}) {Was(thing)}");
        }
        else if (home.TryGetValue(thing, out var from) && Maths.Round(from) != Maths.Round(thing.Pos))
            Log.Info($"Перенос: {name} было {Whole(from)} стало {Whole(thing.Pos)} {Shift(thing.Pos - from)}");
    }

    static void Report(Pin pin)
    {
        if (Moved(pin.Nudge)) Log.Info($"Точка: {pin.Name} {Was(pin)}, {Shift(pin.Nudge)}");
    }

    /// <summary>
    /// Returns the place to which a thing is put back. A walker that has walked on since it was dragged keeps its x, but comes
    /// down from the height at which it was left.
    /// </summary>
    Vector2 HomeOf(Entity thing)
    {
        var at = thing.Pos;
        if (!home.TryGetValue(thing, out var from)) return at;
        var moved = Vector2.Abs(at - leftAt[thing]);
        return new(moved.X < NEAR ? from.X : at.X, moved.Y < NEAR ? from.Y : at.Y);
    }

    /// <summary>Calls a function while all dragged things are back where they were, so that no save keeps the drags.</summary>
    public T Undragged<T>(Func<T> act)
    {
        var dragged = home.Keys.Where(static thing => thing.Lives()).Select(thing => (thing, thing.Pos, HomeOf(thing))).ToArray();
        foreach (var (thing, _, from) in dragged) thing.Object.Position = from;
        var result = act();
        foreach (var (thing, at, _) in dragged) thing.Object.Position = at;
        return result;
    }

    /// <summary>
    /// Puts everything back where it was, and lists the moved masts and pins in the log. Whoever has walked on since he was
    /// dragged stays there.
    /// </summary>
    void PutBack()
    {
        foreach (var thing in home.Keys)
            if (thing.Lives()) thing.Object.Position = HomeOf(thing);
        home.Clear();
        leftAt.Clear();

        string all = "";
        foreach (var thing in masts)
        {
            if (!thing.Lives()) continue;
            if (Moved(thing.MastNudge)) all += $"\n  {SandboxKit.NameOf(thing)} ({thing.GetType().Name}): {Was(thing)}";
            thing.MastNudge = default;
        }
        masts.Clear();
        if (all != "") Log.Info("Мачты, итог отладки координат:" + all);

        all = "";
        foreach (var part in pins)
        {
            if (Moved(part.Nudge)) all += $"\n  {part.Name}: {Was(part)}";
            part.Nudge = default;
        }
        pins.Clear();
        if (all != "") Log.Info("Точки, итог отладки координат:" + all);

        offered.Clear();
        (pin, pinHeld, held, shown, said, saySoon) = (null, false, null, null, null, 0);
        plate.Active = false;
    }
}
