namespace Tarnwel;

/// <summary>The catalogue of effects in the effect designer.</summary>
public static partial class FxKit
{
    public const int ORDER = Entity.ORDER_OVERLAY;

    /// <param name="Title">Its name, below the heading of its group.</param>
    /// <param name="Where">Where the game shows it.</param>
    /// <param name="Owners">The classes whose knobs belong to it.</param>
    public sealed record Item(string Group, string Title, string Where, params string[] Owners)
    {
        /// <summary>Starts an effect that then runs by itself, at a point of the ground; null for one that Frame draws.</summary>
        public Action<Vector2> Spawn { get; init; }

        /// <summary>Draws the effect. Called in every frame with its place and the seconds since its start.</summary>
        public Action<Vector2, float> Frame { get; init; }

        /// <summary>Seconds after which the effect starts again.</summary>
        public float Beat { get; init; } = 1.4f;

        /// <summary>Whether a knob of the effect differs from its value in the code.</summary>
        public bool Changed => Array.Exists(Owners, Fx.Changed);
    }

    /// <summary>Seconds of one show of a hologram.</summary>
    const float HOLO_BEAT = 8;

    /// <summary>Seconds in which the hologram fades in and out.</summary>
    const float HOLO_RISE = 0.9f;

    /// <summary>Seconds of one show of the wind, which turns halfway.</summary>
    const float WIND_BEAT = 6;

    /// <summary>Frames per second of the walker in the show of the wind.</summary>
    const float WALK_FPS = 30;

    /// <summary>Name of the object below which the designer's leaves, drops and pollen fall.</summary>
    const string FALLING = "FxFalling";

    /// <summary>Key for the inviting lights that the designer shows, which belong to no thing.</summary>
    static readonly object InviteKey = new();

    [Lasting(Because.TOOL)] static readonly WindGrit forgeGrit = new();

    public static IReadOnlyList<Item> Items => ITEMS;

    /// <summary>Removes what would stay for seconds when another effect is chosen.</summary>
    public static void Quench()
    {
        InviteLights.Quench(InviteKey, fade: 0.1f);
        // Everything so far to the right is the designer's, not the game's.
        Furrow.Smooth(Fx.SPOT.X / 2);
        World.I.Object.Find(FALLING).DiscardNow();
    }

    static void HoloShow(Vector2 at, float t, string sheet, bool iron)
    {
        if (Tex.Frames(sheet) is not [var subject, ..]) return;
        float shown = Maths.Clamp01(Math.Min(t, HOLO_BEAT - t) / HOLO_RISE);
        PrinterHolo.Draw(at + new Vector2(0, 20), shown, subject, iron, seed: at.X, ORDER,
            blink: GameConfig.I.turret.spiralBlink, sr: null);
    }

    static void WindShow(Vector2 at, float t)
    {
        if (Tex.Frames("hero_walker_walk") is not { Length: > 0 } walk || Painter.I is not { } painter) return;
        var frame = walk[(int)(t * WALK_FPS) % walk.Length];
        painter.Stretch(frame, at, Vector2.One, Color.White, ORDER);
        forgeGrit.Tick(Fx.Dt, new WindGrit.Layer(frame, at, Flip: false), k: 1, wind: t < WIND_BEAT / 2 ? -1 : 1, ORDER + 1);
    }

    /// <summary>Makes an effect that falls or drifts by itself, and goes on when the next one starts.</summary>
    static T AddEffect<T>(string name) where T : Component, new()
    {
        var parent = World.I.Object.Find(FALLING) ?? new SceneObject(FALLING, World.I.Object);
        return new SceneObject(name, parent).Add<T>();
    }

    /// <summary>The strength of a flash that comes every "every" seconds and lasts "life" seconds.</summary>
    static float Blink(float t, float every, float life) => Maths.Clamp01(1 - Maths.Repeat(t, every) / life);
}
