using System.Globalization;

namespace Tarnwel;

public sealed partial class Mover
{
    /// <summary>A part of a thing that can be dragged by itself.</summary>
    public sealed class Pin
    {
        public string Name;

        /// <summary>Lower left corner of its box in the world, where its owner would put it without the tool.</summary>
        public Vector2 At;
        public Vector2 Size = new(4, 4);

        /// <summary>Distance by which it was dragged. Its owner adds that to its place.</summary>
        public Vector2 Nudge;

        /// <summary>
        /// Turns the distance of a drag into a text with the part's new place on its owner's sheet. If null, the text has its place
        /// in the world.
        /// </summary>
        public Func<Vector2, string> Sheet;

        /// <summary>Whether it is a part of something in orbit, so that its box is drawn there.</summary>
        public bool Orbit;

        /// <summary>The frame in which its owner offered it last.</summary>
        internal int Seen = -10;

        internal Vector2 Mid => At + Nudge + Size / 2;

        /// <summary>Returns where the part is once it is dragged by "shift", as a text.</summary>
        internal string Place(Vector2 shift) => Sheet?.Invoke(shift) ?? Numbers(At + shift);
    }

    /// <summary>Frames for which a pin can be gripped after its owner has offered it.</summary>
    const int PIN_FRAMES = 2;

    /// <summary>Pixels from a pin's box within which it can still be gripped.</summary>
    const int PIN_REACH = 6;

    [Lasting("отладка: точки, которые вещи предлагают отладке координат")] static readonly List<Pin> offered = [];

    /// <summary>Lets a part be dragged in this frame. Its owner calls this in every frame.</summary>
    public static void Offer(Pin pin)
    {
        if (!Cheats.Move) return;
        pin.Seen = Time.Frame;
        if (!offered.Contains(pin)) offered.Add(pin);
    }

    static Pin PinAt(Vector2 at)
    {
        Pin best = null;
        float least = PIN_REACH;
        foreach (var pin in offered)
        {
            if (pin.Seen < Time.Frame - PIN_FRAMES) continue;
            var away = Vector2.Abs(at - pin.Mid) - pin.Size / 2;
            if (Math.Max(away.X, away.Y) >= least) continue;
            (best, least) = (pin, Math.Max(away.X, away.Y));
        }
        return best;
    }

    static string Numbers(Vector2 v) => string.Create(CultureInfo.InvariantCulture, $"{v.X:0.#}, {v.Y:0.#}");
}
