namespace Tarnwel;

public sealed partial class Survivors
{
    enum State { Idle, Walk, Deed }

    /// <summary>One person. Places are columns of the building's sheet.</summary>
    sealed partial class Folk(Survivors home, Balcony b, float x)
    {
        /// <summary>Pixels walked in one cycle, and its frames.</summary>
        const int STRIDE = 10, WALK_FRAMES = 8;

        /// <summary>Index of the person's look.</summary>
        public int Sheet;

        /// <summary>Seconds of safety after which the person comes out; −1 for one who was there from the start.</summary>
        public float Born = -1;

        readonly Balcony b = b;
        readonly SpriteRenderer sr = home.Object.AddSprite("survivor", World.LitMaterial, home.order, shown: false);

        /// <summary>Column where the person stands, and the one to which it walks.</summary>
        float x = x, tx = x;

        /// <summary>
        /// frameT: seconds per frame. speedK: factor on the speed. walkAct: the act with which the person walks.
        /// </summary>
        float frameT, speedK;
        int walkAct;

        State state;
        int act, face;

        /// <summary>Seconds since the act began, and seconds of breathing that are left.</summary>
        float t, left;
        float alpha;
        bool arrived;

        /// <summary>The frame and act last looked at for a firework.</summary>
        int shotK = -1, shotAct = -1;

        static float FrameMin => Math.Max(0.04f, Cfg.survivorsFrameMin);
        static float FrameMax => Math.Max(FrameMin, Cfg.survivorsFrameMax);

        public void Wake()
        {
            (frameT, speedK, walkAct) = (Vary(FrameMin, FrameMax), Vary(0.8f, 1.2f), SharedRandom.Chance(0.5f) ? WALK : STROLL);
            Breathe();
        }

        public void Order(int o) => sr.Order = o;

        public void Tick(float dt, float since)
        {
            bool present = since >= 0 && since >= Born;
            if (!present && !arrived) return;
            if (!arrived) Arrive();
            float fade = Math.Max(SHORTEST_FADE, Cfg.survivorsFade);
            alpha = !present ? Maths.Toward(alpha, 0, dt / fade) : Born < 0 ? 1 : Ease.Smooth((since - Born) / fade);
            arrived = present || alpha > 0;
            sr.Enabled = alpha > INVISIBLE;
            if (!sr.Enabled) return;

            int k = Step(dt);
            if (state == State.Deed && (k, act) != (shotK, shotAct)) Launch(k);
            (sr.Sprite, sr.Color) = (Frame(Sheet, act, k), Color.White.WithAlpha(alpha));
            (sr.Object.LocalPosition, sr.FlipX) = (home.Floor(b, x), face < 0);
        }

        void Arrive()
        {
            if (Born < 0) return;
            if (Spot(far: true) is not float.NaN and var spot) x = tx = spot;
            Deed(SharedRandom.Pick(ARRIVALS));
        }

        /// <summary>Returns the frame of the act.</summary>
        int Step(float dt)
        {
            t += dt;
            float speed = Cfg.survivorsSpeed * speedK;
            switch (state)
            {
                case State.Idle when (left -= dt) <= 0:
                case State.Deed when (int)(t / frameT) >= ACT_LEN[act]:
                    Pick();
                    break;
                case State.Walk when (x = Maths.Toward(x, tx, speed * dt)) == tx:
                    Halt();
                    break;
            }
            return state == State.Walk ? (int)(speed * t * WALK_FRAMES / STRIDE) % WALK_FRAMES : (int)(t / frameT) % ACT_LEN[act];
        }

        void Launch(int k)
        {
            (shotK, shotAct) = (k, act);
            foreach (var shot in SHOTS)
                if (shot.Act == act && shot.Frame == k)
                    Fireworks.LaunchShow(home.host.Pos + home.Floor(b, x) + new Vector2(shot.At.X * face, shot.At.Y));
        }
    }
}
