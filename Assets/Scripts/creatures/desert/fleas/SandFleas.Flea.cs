namespace Tarnwel;

// One flea, and what it does by itself.
public sealed partial class SandFleas
{
    internal enum Act { Walk, Dive, Under, Emerge, Crouch, Air, Recoil, Land }

    internal sealed class Flea
    {
        /// <summary>The flea's picture above the ground, and what shows of it below.</summary>
        public SpriteRenderer Body, Ghost;

        /// <summary>Pixels from the swarm's middle to the flea (Off), and to its place in the row (Slot).</summary>
        public float Off, Slot;

        /// <summary>In a leap: the flea's height, its speed upwards (Vy), and that to the right (Air).</summary>
        public float Y, Vy, Air;
        public Act Act;

        /// <summary>Seconds since the act began; below 0 while a dive is still put off.</summary>
        public float T;

        /// <summary>Seconds left under the sand; below 0 while a wall over the flea keeps it down.</summary>
        public float Under;

        /// <summary>Seconds until the flea may crouch for a lunge; 0 or less if it may now.</summary>
        public float Cool;

        /// <summary>Frame of the walk, with a fraction; last world x; seconds for which the flea has stood.</summary>
        public float Phase, LastX, Still;
        public float Hp;

        /// <summary>How red the flea is from a wound, from 1 down to 0.</summary>
        public float Flash;

        /// <summary>Where the flea is in its swaying, in radians, so that the fleas of a swarm are out of step.</summary>
        public float Wob;

        /// <summary>Direction in which the flea looks, −1 or 1.</summary>
        public int Dir = 1;

        /// <summary>
        /// Number of bites so far, without those of the dome. The setting sandFleaBitesLeft is the number of the bite on which the
        /// flea dies; 0 for none.
        /// </summary>
        public int Bites;

        /// <summary>
        /// Biting: whether the flea bites if this leap reaches its target. Struck: whether the flea has lunged since it last came
        /// up.
        /// </summary>
        public bool Biting, Struck;
        public bool Alive = true;

        public bool Surfaced => Alive && Act switch
        {
            Act.Under => false,
            Act.Dive => T <= DIVE_TIME / 2,
            Act.Emerge => T >= EMERGE_SHOWS,
            _ => true,
        };

        public bool Grounded => Surfaced && Act is not (Act.Air or Act.Recoil);
        public bool Walks => Alive && Act == Act.Walk;

        public void Begin(Act act) => (Act, T) = (act, 0);
    }

    /// <summary>Seconds of digging in and of coming up, and seconds after which a flea that comes up can be seen.</summary>
    const float DIVE_TIME = 0.55f, EMERGE_TIME = 0.6f, EMERGE_SHOWS = 0.24f;

    /// <summary>Seconds of crouching before a lunge, and of landing after it.</summary>
    const float CROUCH_TIME = 0.18f, LAND_TIME = 0.22f;

    /// <summary>Gravity of a flea in the air, in pixels per second squared.</summary>
    const float GRAVITY = 430;

    /// <summary>
    /// Pixels per second that a flea moves on while it digs in, and at which it returns to its place in the swarm.
    /// </summary>
    const float SINK = 6, SLOT_PULL = 22;

    /// <summary>A wound's flash fades within 1 / FLASH_FADE seconds.</summary>
    const float FLASH_FADE = 4;

    /// <summary>Share of its length to which the row of fleas shrinks near prey.</summary>
    const float TIGHT = 0.35f;

    /// <summary>Pixels, and radians per second, of each flea's swaying.</summary>
    const float SWAY = 3, SWAY_RATE = 2.3f;

    /// <summary>Seconds over which the dives of a swarm are staggered.</summary>
    const float SPREAD = 0.12f;

    internal IReadOnlyList<Flea> Fleas => fleas;

    static float BurrowTime() => Dice.Range(Cfg.sandFleaBurrowMin, Cfg.sandFleaBurrowMax);

    void Tend(Flea flea, float dt)
    {
        flea.Cool -= dt;
        flea.T += dt;
        flea.Flash = Math.Max(0, flea.Flash - FLASH_FADE * dt);
        switch (flea.Act)
        {
            case Act.Walk:
                float place = flea.Slot * (close ? TIGHT : 1) + SWAY * Maths.Sin(SWAY_RATE * Now + flea.Wob);
                flea.Off = Maths.Toward(flea.Off, place, SLOT_PULL * dt);
                break;
            case Act.Dive:
                if (flea.T > 0) flea.Off += flea.Dir * SINK * dt;
                if (flea.T >= DIVE_TIME) flea.Begin(Act.Under);
                break;
            case Act.Under:
                Burrow(flea, dt);
                break;
            case Act.Air or Act.Recoil:
                Fly(flea, dt);
                break;
            case Act.Emerge when flea.T >= EMERGE_TIME:
            case Act.Land when flea.T >= LAND_TIME:
                flea.Begin(Act.Walk);
                break;
        }
    }

    /// <summary>
    /// Moves a flea under the sand, and lets it up when its time is over. While the prey is out of reach (lurk), a flea comes
    /// up only now and then, by mistake.
    /// </summary>
    void Burrow(Flea flea, float dt)
    {
        flea.Off = Maths.Toward(flea.Off, flea.Slot, SLOT_PULL * dt);
        StirSand(flea, dt);
        flea.Under -= dt;
        if (flea.Under > 0 || WallOver(WorldX(flea)) != null) return;
        if (lurk && Dice.value >= Cfg.sandFleaSlip) flea.Under = BurrowTime();
        else Surface(flea);
    }

    void Fly(Flea flea, float dt)
    {
        flea.Vy -= GRAVITY * dt;
        flea.Y += flea.Vy * dt;
        flea.Off += flea.Air * dt;
        if (flea.Y > 0) return;
        (flea.Y, flea.Biting) = (0, false);
        flea.Begin(Act.Land);
        Grain(WorldX(flea), y: 0.5f, new(-flea.Dir * 12, 14), life: 0.3f);
    }

    void Surface(Flea flea)
    {
        flea.Begin(Act.Emerge);
        flea.Struck = false;
        Sfx.At("sandflea_emerge", WorldX(flea));
        for (int i = 0; i < 6; i++) Grain(WorldX(flea) + flea.Dir * 3, 1, new(Vary(-25, 25), Vary(25, 55)), Vary(0.3f, 0.6f));
    }

    /// <param name="under">Minimum seconds under the sand. Below a wall, or far from its prey, a flea stays down longer.</param>
    void Dive(Flea flea, float under)
    {
        flea.Begin(Act.Dive);
        flea.Under = under;
        Sfx.At("sandflea_dive", WorldX(flea));
        for (int i = 0; i < 5; i++)
            Grain(WorldX(flea) + flea.Dir * 4, 1, new(-flea.Dir * Vary(10, 40), Vary(20, 50)), Vary(0.3f, 0.6f));
    }

    void DiveAll()
    {
        float under = BurrowTime();
        foreach (var flea in fleas)
        {
            if (flea is { Alive: true, Act: Act.Under }) flea.Under = Math.Max(flea.Under, under + Dice.Range(0f, SPREAD));
            if (!flea.Walks) continue;
            Dive(flea, under + Dice.Range(0f, SPREAD));
            flea.T = -Dice.Range(0f, SPREAD);
        }
    }
}
