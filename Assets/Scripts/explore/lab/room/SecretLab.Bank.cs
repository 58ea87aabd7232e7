using static Tarnwel.LabInsideData;
using Move = Tarnwel.BankPile.Move;

namespace Tarnwel;

public sealed partial class SecretLab
{
    /// <summary>
    /// The glass jar that shows the party's spare planks. The world keeps their number, and the pile only follows it. A plank's slot
    /// is its left column here, in pixels from the jar's middle.
    /// </summary>
    sealed class Bank : Till
    {
        /// <summary>Maximum number of planks in the jar.</summary>
        public const int BANK_MAX = 10;

        /// <summary>Random seed of the bank's masts.</summary>
        const int SEED = 40;

        /// <summary>Heights at which a flying plank, dissolved into dots, passes the jar's neck, above and below.</summary>
        const float MOUTH_TOP = 85, MOUTH_LOW = 67;

        /// <summary>Pixels per second squared by which planks fall.</summary>
        const float FALL_G = 520;

        /// <summary>Seconds that any slide takes, and seconds added for each of its pixels.</summary>
        const float SLIDE_TIME = 0.1f, SLIDE_PER_PX = 0.018f;

        /// <summary>The jar's shaking: its pixels, its swings per second and its seconds.</summary>
        const float SHAKE_AMP = 1.5f, SHAKE_HZ = 9, SHAKE_TIME = 0.6f;

        /// <summary>Frames by which each plank breathes ahead of the one before.</summary>
        const int BREATH_SHIFT = 7;

        /// <summary>The planks in the jar.</summary>
        readonly BankPile pile = new();

        /// <summary>A copy of the pile: <see cref="NextColumn"/> lets the planks on their way land there for a try.</summary>
        readonly BankPile pileGuess = new();
        readonly List<BankPile.Bar> moved = [];
        readonly List<int> pendingCols = [];
        readonly SpriteRenderer back, glass;
        readonly SpriteRenderer[] planks = new SpriteRenderer[BANK_MAX];
        float shakeT = SHAKE_TIME;

        /// <summary>The height from which the outlet till has lifted its plank.</summary>
        int outH;

        public Bank(SecretLab lab) : base(lab, lab.BankX, BankInX, BankOutX, BankMastY, SEED, delay: 0)
        {
            back = lab.Make(Tex.One("lab_bank"), ORDER_BANK, X);
            for (int i = 0; i < planks.Length; i++) planks[i] = lab.Make(sprite: null, ORDER_BANK + 1, X);
            glass = lab.Make(Tex.One("lab_bank_glass"), ORDER_BANK + 2, X);
        }

        public Vector2 Mouth => new(X, MOUTH_TOP);

        protected override bool Takes => World.I.PlankBank < BANK_MAX && NextColumn() != BankPile.NONE;

        protected override bool Gives => World.I.PlankBank > 0 && pile.Bars.Count > 0;

        public void Step(World w, float dt)
        {
            shakeT += dt;
            // The party's number includes planks on their way here, and one that was taken out until a backpack has room for it.
            int wanted = Math.Clamp(w.PlankBank - Pending().Count, 0, BANK_MAX);
            if (wanted != pile.Bars.Count) pile.Rebuild(wanted);
            foreach (var bar in pile.Bars) Animate(bar, dt);
            if (Lab.Shown) Draw();
            StepTills(dt);
        }

        /// <summary>Returns the columns of planks on their way here, first that of one taken out, which may come back.</summary>
        List<int> Pending()
        {
            pendingCols.Clear();
            if (OutHeld is { } column) pendingCols.Add(column);
            foreach (var f in InFlights) pendingCols.Add(f.Slot);
            foreach (var swap in Lab.swaps)
                if (swap.To == null) pendingCols.Add(swap.ToSlot);
            return pendingCols;
        }

        /// <summary>
        /// Returns the column for one more plank, once those on their way have landed; BankPile.NONE if none has room.
        /// </summary>
        public int NextColumn() => pile.NextColumn(Pending(), pileGuess);

        protected override int Paid(int seat)
        {
            World.I.BankPut();
            return NextColumn();
        }

        /// <summary>Called when a plank has reached its slot.</summary>
        protected override void Arrived(int column) => Land(column);
        public void Land(int column) => Drop(column, BankPile.DropFrom(column)).Lands = true;

        /// <summary>Takes a plank from its place; returns its slot.</summary>
        protected override int Lift()
        {
            var bar = pile.TopFree();
            outH = Maths.RoundInt(bar.Vh);
            pile.Bars.Remove(bar);
            return bar.X0;
        }

        /// <summary>Called when a backpack has room for the plank that was lifted.</summary>
        protected override void Taken(int column) => World.I.BankTake();

        /// <summary>Called when a plank for which no backpack had room has flown back.</summary>
        protected override void Back(int column) => Drop(column, outH);

        BankPile.Bar Drop(int column, float from)
        {
            var bar = pile.Add(column);
            bar.Start(Move.Fall, column, Math.Max(bar.H, from));
            return bar;
        }

        protected override void WayIn(Route route, int column, Vector2 foot)
        {
            route.BankArc(Mouth, foot, outward: false);
            route.Add(Mouth);
            WayDown(route, column);
        }

        /// <summary>Adds the way from the jar's mouth to where a plank begins to fall.</summary>
        public void WayDown(Route route, int column) => route.Add(new(X, MOUTH_LOW), new(X + column, BankPile.DropFrom(column)));

        protected override void WayOut(Route route, int column, Vector2 foot)
        {
            route.Add(new(X + column, outH));
            route.Add(new(X, MOUTH_LOW), Mouth);
            route.BankArc(Mouth, foot, outward: true);
        }

        /// <summary>Moves a plank, which first slides to its column, if it must, and then falls.</summary>
        void Animate(BankPile.Bar b, float dt)
        {
            if (b.M == Move.Rest) return;
            b.T += dt;
            float slide = b.M == Move.Slide ? SLIDE_TIME + SLIDE_PER_PX * Math.Abs(b.X0 - b.FromX) : 0, fall = b.T - slide;
            b.Vx = fall < 0 ? Maths.Smooth(b.FromX, b.X0, b.T / slide) : b.X0;
            if (fall < 0 || (b.Vh = b.FromH - FALL_G / 2 * fall * fall) > b.H) return;
            (b.Vh, b.M) = (b.H, Move.Rest);
            if (!b.Lands) return;
            b.Lands = false;
            Shake();
        }

        void Shake()
        {
            shakeT = 0;
            Sfx.At("lab_bank_settle", X);
            pile.Settle(moved);
            foreach (var bar in moved) bar.Start(Move.Slide, bar.Vx, bar.Vh);
        }

        void Draw()
        {
            float x = X + Math.Max(1 - shakeT / SHAKE_TIME, 0) * SHAKE_AMP * Maths.Sin(MathF.Tau * SHAKE_HZ * shakeT);
            back.Object.Position = glass.Object.Position = new(x, 0);
            back.Color = glass.Color = Lab.Tint;
            foreach (var plank in planks) plank.Enabled = false;
            foreach (var bar in pile.Bars)
                if (bar.Sprite >= 0) planks[bar.Sprite].Enabled = true;
            foreach (var bar in pile.Bars)
            {
                if (bar.Sprite < 0 && (bar.Sprite = Array.FindIndex(planks, static plank => !plank.Enabled)) < 0) continue;
                var plank = planks[bar.Sprite];
                (plank.Enabled, plank.Color, plank.Sprite) =
                    (true, Lab.Tint, Lab.Breathing(WorldTime.Now, BREATH_SHIFT * bar.Sprite));
                plank.Object.Position = new(x + bar.Vx + MemoryPlank.PW / 2, bar.Vh);
            }
        }
    }

    /// <summary>Returns a plank's picture after some seconds of breathing that began at frame "from".</summary>
    Sprite Breathing(float seconds, int from) =>
        plankFrames.Length == 0 ? null : plankFrames[((int)(seconds / MemoryPlank.BREATH_FRAME) + from) % plankFrames.Length];
}
