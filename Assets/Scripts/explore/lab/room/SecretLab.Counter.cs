namespace Tarnwel;

public sealed partial class SecretLab
{
    /// <summary>
    /// One till as it stands on the floor. An arrow blinks on it while it is open, and its mast rises for a customer.
    /// </summary>
    /// <param name="frame">Frame of the tills' sheets: 0 for an intake, where planks are put in, 1 for an outlet.</param>
    /// <param name="seed">Lets the masts sparkle at different times.</param>
    sealed class Counter(SecretLab lab, float x, float mastY, int frame, int seed)
    {
        /// <summary>Length of the mast in pixels, and pixels within which a customer must stand.</summary>
        const float MAST_LEN = 24, NEAR = 46;

        /// <summary>Seconds that the mast takes to rise, and the arrow to blink once or to fade in.</summary>
        const float MAST_TIME = 0.45f, ARROW_BLINK = 1.1f;

        /// <summary>How far the mast must be out to be used.</summary>
        const float FULLY_OUT = 0.99f;

        /// <summary>Seed step from one till's sparkle to the next.</summary>
        const float SEED_STEP = 1.37f;

        public readonly Vector2 Foot = new(x + 0.5f, mastY);
        public readonly SpriteRenderer Body = lab.Make(Tex.Pick(Tex.Frames("lab_till"), frame), ORDER_TILL, x + 0.5f),
            Sign = lab.Make(Tex.Pick(Tex.Frames("lab_till_arrows"), frame), ORDER_MAST, x + 0.5f);

        /// <summary>How far the till's arrow has faded in, and how far its mast is out, 0 to 1.</summary>
        float lit, ext;

        /// <summary>Whether the served hero held the beam's key in the last frame.</summary>
        bool beamWas;
        EnergyMast.FlowClock clock;

        public bool Stowed => ext <= 0;

        /// <summary>Returns the nearest walker that stands near enough and can trade here, or null.</summary>
        public Protagonist Customer(Func<Protagonist, bool> trades) =>
            lab.Closer(Foot.X, hero => Math.Abs(hero.X - Foot.X) < NEAR && trades(hero));

        /// <summary>Updates the till; returns the tip of its mast. While none is drawn, it is that of a raised one.</summary>
        /// <param name="flow">Direction of the lights on the mast: 1 up, as planks come out; −1 down, as they go in; 0 for none.</param>
        public Vector2 Step(bool open, bool raised, int flow, float dt)
        {
            lit = Maths.Toward(lit, open ? 1 : 0, dt / ARROW_BLINK);
            ext = Maths.Toward(ext, raised ? 1 : 0, dt / MAST_TIME);
            float blink = 0.5f - 0.5f * Maths.Cos(MathF.Tau * WorldTime.Now / ARROW_BLINK);
            (Body.Color, Sign.Color) = (lab.Tint, Color.White.WithAlpha(blink * lab.seen * Ease.Smooth(lit)));
            return Foot + new Vector2(0, ext > FAINTEST && lab.Shown ? Mast(ext >= FULLY_OUT ? flow : 0) : MAST_LEN);
        }

        /// <summary>Draws the mast; returns its height.</summary>
        float Mast(int flow)
        {
            EnergyMast.Split(MAST_LEN, out float second, out float third);
            float top = EnergyMast.Top(MAST_LEN, second, third), e = Ease.Smooth(ext),
                shown = EnergyMast.Shown(e, second, third, top);
            if (Painter.I is not { } p) return shown;
            EnergyMast.Telescope(p, Foot, e, second, third, top, ORDER_MAST);
            EnergyMast.Flow(p, Foot, shown, flow, clock.Tick(flow), ORDER_MAST + 2);
            EnergyMast.Bead(p, Foot + new Vector2(0, shown), phase: default, EnergyMast.TipShown(ext), glow: 0,
                seed * SEED_STEP + 0.5f, ORDER_MAST);
            return shown;
        }

        /// <summary>Offers the till to the hero's beam as a target.</summary>
        public void Offer(Protagonist hero)
        {
            if (hero.Lives()) Secrets.Offer(this, Math.Abs(hero.X - Foot.X), hero.SeatNo);
        }

        /// <summary>
        /// Serves a hero, or nobody, for one frame. Returns true when he has just pressed the beam, with the till's mast and that of
        /// his backpack out.
        /// </summary>
        public bool Serve(Protagonist hero)
        {
            bool was = beamWas;
            beamWas = hero != null && hero.Ctl.Beam();
            Offer(hero);
            return beamWas && !was && ext >= FULLY_OUT && Secrets.Chosen(hero.SeatNo) == this && !hero.Candidate.Lives()
                && hero.PackShown && hero.pack.MastOut && !World.I.MenuHoldsWorld;
        }
    }
}
