namespace Tarnwel;

// Tumbleweeds that a fresh wind rolls through the view.
public partial class Duststorm
{
    /// <summary>Number of slots for tumbleweeds; no more than three are ever in use.</summary>
    const int TUMBLER_MAX = 4;

    /// <summary>Frames of the tumbleweeds' sheet.</summary>
    const int TUMBLER_FRAMES = 8;

    /// <summary>Pixels that a tumbleweed rolls in one frame of its sheet.</summary>
    const float TUMBLER_STEP = 3.7f;

    /// <summary>Height of a tumbleweed's bounces in pixels.</summary>
    const float TUMBLER_HOP = 2;

    /// <summary>Pixels beyond the view at which a tumbleweed ends.</summary>
    const float TUMBLER_EDGE = 160;

    /// <summary>Share of the full wind above which new tumbleweeds come.</summary>
    const float TUMBLER_WIND = 0.45f;

    /// <summary>Strength of dust above which three may roll at once instead of one, and come three times as often.</summary>
    const float TUMBLER_DUST = 0.5f;

    sealed class Tumbler
    {
        public bool Busy;

        /// <summary>Pixels per second in full wind.</summary>
        public float Speed;
        public float X;

        /// <summary>Frame of its sheet, with its fraction.</summary>
        public float Phase;

        /// <summary>Index of the view through which it rolls.</summary>
        public int View;

        /// <summary>Direction in which it rolls, −1 or 1.</summary>
        public int Dir;

        public int Order;
    }

    readonly Tumbler[] tumblers = Slots<Tumbler>(TUMBLER_MAX);
    Sprite[] tumblerArt;

    /// <summary>Seconds until the next tumbleweed may come. They pass only while there is wind enough for one.</summary>
    float tumblerWait;

    /// <param name="wind">−1 to 1; positive blows to the right.</param>
    /// <param name="dust">Strength of the storm, 0 to 1.</param>
    void Tumblers(float wind, float dust, float dt)
    {
        int wanted = Math.Abs(wind) <= TUMBLER_WIND ? 0 : dust > TUMBLER_DUST ? 3 : 1, busy = 0;
        foreach (var tumbler in tumblers)
            if (tumbler.Busy) busy++;
        if (wanted > 0) tumblerWait -= dt;
        if (busy < wanted && tumblerWait <= 0)
        {
            tumblerWait = Vary(6, 18) / wanted;
            BlowIn(Array.Find(tumblers, static t => !t.Busy), Maths.Side(wind));
        }
        foreach (var tumbler in tumblers)
            if (tumbler.Busy) Tumble(tumbler, wind, dt);
    }

    void BlowIn(Tumbler tumbler, int way)
    {
        (tumbler.Busy, tumbler.Dir, tumbler.Speed, tumbler.View) = (true, way, Vary(40, 70), PickView());
        var view = frames[tumbler.View];
        tumbler.X = view.X - (view.HalfW + Vary(20, 140)) * way;
        (tumbler.Phase, tumbler.Order) = (Vary(0, TUMBLER_FRAMES), RandomOrder);
    }

    void Tumble(Tumbler tumbler, float wind, float dt)
    {
        float strength = Math.Abs(wind), rolled = tumbler.Speed * strength * dt;
        if (strength > STILL) tumbler.Dir = Maths.Side(wind);
        tumbler.X += rolled * tumbler.Dir;
        tumbler.Phase += rolled / TUMBLER_STEP;
        var view = frames[tumbler.View = Anchor(tumbler.View)];
        tumbler.Busy = Math.Abs(tumbler.X - view.X) <= view.HalfW + TUMBLER_EDGE;
        if (!tumbler.Busy) return;
        float hop = TUMBLER_HOP * Math.Abs(Maths.Sin(tumbler.Phase * Maths.PI / 2));
        Show(Picture(tumblerArt, tumbler.Phase), new(tumbler.X, hop), tumbler.Order, Color.White, tumbler.Dir < 0);
    }
}
