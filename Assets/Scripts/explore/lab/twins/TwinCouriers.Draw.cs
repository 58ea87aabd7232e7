namespace Tarnwel;

// The couriers' pictures, their flames and the sound of their engines. The flames burn only while somebody may see them.
public sealed partial class TwinCouriers
{
    /// <summary>The flame's speed, core, core width and puffs at its usual size, as shares of a rocket's.</summary>
    const float FLAME_SPEED = 0.55f, FLAME_CORE = 0.45f, FLAME_CORE_W = 0.4f, FLAME_PUFF = 0.45f;

    /// <summary>Smallest size of the flame, as a multiple of its usual one, whatever the setting says.</summary>
    const float LEAST_FLAME = 0.05f;

    /// <summary>Pixels beyond a view within which the flames burn.</summary>
    const float SEEN_MARGIN = 250;

    readonly Sprite[] fly = Tex.Frames("twin_fly"), legs = Tex.Frames("twin_legs"), sleep = Tex.Frames("twin_sleep");
    readonly DroneJet.Look look = new()
    {
        Rate = 0.3f, Smoke = 0.25f, Burst = 0.4f, Sparks = 0.6f, Light = 0.6f, Haze = 0, Shake = 0,
    };

    void Draw(float dt)
    {
        bool here = State != Phase.Away, seen = here && Painter.I?.Unseen(tw[0].Pos, SEEN_MARGIN, SEEN_MARGIN) == false;
        if (seen) FlameSize();
        foreach (var t in tw)
        {
            t.Show(here ? Picture(t) : null, seen);
            if (!seen) continue;
            bool overLab = State > Phase.Away && t.NozzleY >= lab.RoofAt(t.Pos.X);
            t.Burn(overLab ? lab.Solid : null, overLab ? 0 : FloorUnder(t), dt);
            t.Ropes.Draw();
        }
        pet.Enabled = here && petOn;
        if (pet.Enabled) pet.Object.Position = petP + new Vector2(trap.PetShift, -trap.PetSole);
    }

    /// <summary>Returns a drone's picture: asleep, with its legs as far out as they are, or in flight.</summary>
    Sprite Picture(Twin t) =>
        State == Phase.Sleep ? Tex.Pick(sleep, (int)(phaseT * SLEEP_FPS)) : t.Ext > 0 ? Tex.PickShare(legs, t.Ext)
            : Tex.Pick(fly, 0);

    /// <summary>Returns the height at which the flame of a drone spreads: that of the ground, the lab's deck or its roof.</summary>
    float FloorUnder(Twin t) => State < Phase.Arrive ? 0 : State >= Phase.DeckDown ? PetLab.DECK_Y : lab.RoofAt(t.Pos.X);

    void FlameSize()
    {
        float size = Math.Max(Pet.Cfg.twinFlame / 100, LEAST_FLAME);
        (look.PuffSize, look.Speed) = (FLAME_PUFF * size, Math.Min(FLAME_SPEED * size, 1));
        (look.Core, look.CoreWidth) = (Math.Min(FLAME_CORE * size, 1), Math.Min(FLAME_CORE_W * MathF.Sqrt(size), 1));
    }

    sealed partial class Twin
    {
        /// <summary>Random seed of the left drone's flame.</summary>
        const int JET_SEED = 31;

        /// <summary>Pixels from the drone's feet up to its nozzle, and the nozzle's width.</summary>
        const float NOZZLE_Y = 2, NOZZLE_W = 9;

        /// <summary>Power up to which the engine isn't heard.</summary>
        const float AUDIBLE = 0.05f;

        /// <summary>
        /// Pixels above the floor from which the flame moves along with the drone, and how many more until it fully does.
        /// </summary>
        const float RIDE_LOW = 6, RIDE_SPAN = 18;

        /// <summary>
        /// The flame's lean: how quickly it follows the drone's acceleration, how strongly, and how far at most.
        /// </summary>
        const float PUSH_SMOOTH = 6, PUSH_K = 0.12f, PUSH_MAX = 20;

        readonly SpriteRenderer spr;
        readonly DroneJet jet;

        /// <summary>What the flame flows around now; null for nothing.</summary>
        DroneJet.Solid body;

        /// <summary>The drone's acceleration sideways, smoothed: the flame leans by it.</summary>
        float smoothPush;

        public float NozzleY => Pos.Y + NOZZLE_Y;

        /// <param name="picture">The picture to show; null while the drone is away.</param>
        /// <param name="burning">Whether somebody may see the flame, so that it has to burn.</param>
        public void Show(Sprite picture, bool burning)
        {
            (spr.Enabled, jet.Object.Active) = (picture != null, burning);
            if (picture == null) return;
            (spr.Sprite, spr.FlipX, spr.Object.Position) = (picture, Face < 0, Pos + new Vector2(Face * 0.5f, 0));
            if (Power > AUDIBLE) Sfx.Hold(spr, "twins_engine", Pos.X, Maths.Clamp01(Power), y: Pos.Y);
        }

        /// <param name="under">What the flame flows around; null for nothing.</param>
        /// <param name="floor">Height at which the flame spreads out sideways.</param>
        public void Burn(DroneJet.Solid under, float floor, float dt)
        {
            if (under != body && body != null) jet.RemoveSolid(body);
            if (under != body && under != null) jet.AddSolid(under);
            body = under;
            jet.Nozzles(Pos.X, Pos.X, NozzleY, NOZZLE_W);
            jet.Floor(floor);

            float lean = Math.Max(Pet.Cfg.twinFlameLean / 100, 0), drift = Maths.Clamp01(Pet.Cfg.twinFlameDrift / 100);
            smoothPush = Maths.Lerp(smoothPush, ax, Ease.Approach(PUSH_SMOOTH * dt));
            jet.Ride = Maths.Clamp01((NozzleY - floor - RIDE_LOW) / RIDE_SPAN) * (1 - drift);
            (jet.Power, jet.Carry, jet.Push) =
                (Power, Vel * (1 - jet.Ride), Math.Clamp(smoothPush * PUSH_K, -PUSH_MAX, PUSH_MAX) * lean);
            jet.Tick(dt);
        }
    }
}
