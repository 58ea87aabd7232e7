namespace Tarnwel;

public sealed partial class Survivors
{
    enum State { Idle, Walk, Deed }

    /// <summary>One person. Places are columns of the building's sheet.</summary>
    sealed partial class Folk(Survivors home, Balcony b, float x)
    {
        /// <summary>Pixels walked in one cycle of steps, and the frames of that cycle.</summary>
        const int STRIDE = 10, WALK_FRAMES = 8;

        /// <summary>Index of the person's look.</summary>
        public int Sheet;

        /// <summary>Seconds of safety after which the person comes out; −1 for one who is out when the world is loaded.</summary>
        public float Born = -1;

        /// <summary>The person's balcony, and picture.</summary>
        readonly Balcony b = b;
        readonly SpriteRenderer sr = home.Object.AddSprite("survivor", World.LitMaterial, home.order, shown: false);

        /// <summary>Column where the person stands, and the one to which it walks.</summary>
        float x = x, tx = x;

        /// <summary>frameT: seconds for which each frame is shown, but for those of a walk. speedK: factor on the walking speed.</summary>
        float frameT, speedK;

        /// <summary>The act with which the person walks, WALK or STROLL.</summary>
        int walkAct;

        State state;

        /// <summary>act: number of the act on the sheet. face: side to which the person looks, −1 or 1.</summary>
        int act, face;

        /// <summary>t: seconds since the act began. left: seconds of breathing that are left.</summary>
        float t, left;
        float alpha;

        /// <summary>Whether the person has come out, and can still be seen.</summary>
        bool arrived;

        /// <summary>The frame and the act that were last checked for a firework.</summary>
        int shotK = -1, shotAct = -1;

        static float FrameMin => Math.Max(0.04f, Cfg.survivorsFrameMin);
        static float FrameMax => Math.Max(FrameMin, Cfg.survivorsFrameMax);

        /// <summary>Gives the person a pace and a gait of its own, and lets it breathe.</summary>
        public void Wake()
        {
            (frameT, speedK, walkAct) = (Vary(FrameMin, FrameMax), Vary(0.8f, 1.2f), SharedRandom.Chance(0.5f) ? WALK : STROLL);
            Breathe();
        }

        public void Order(int o) => sr.Order = o;

        /// <param name="since">Seconds since the biome became safe; −1 while it isn't.</param>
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
            (sr.Object.LocalPosition, sr.FlipX) = (home.FloorPoint(b, x), face < 0);
        }

        void Arrive()
        {
            if (Born < 0) return;
            if (Spot(roomiest: true) is not float.NaN and var spot) x = tx = spot;
            Deed(SharedRandom.Pick(ARRIVALS));
        }

        /// <summary>Goes on with the act, or begins the next one; returns the act's frame.</summary>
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

        /// <summary>Lets off a firework if one leaves the hand in this frame of the act.</summary>
        void Launch(int k)
        {
            (shotK, shotAct) = (k, act);
            foreach (var shot in SHOTS)
                if (shot.Act == act && shot.Frame == k)
                    Fireworks.LaunchShow(home.host.Pos + home.FloorPoint(b, x) + new Vector2(shot.At.X * face, shot.At.Y));
        }
    }
}
