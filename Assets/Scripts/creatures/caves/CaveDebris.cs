namespace Tarnwel;

/// <summary>
/// Stones and blood that fly out of a den that is shot or has been brought down, and the flashes of rockets. The oldest make
/// room for new ones.
/// </summary>
sealed class CaveDebris
{
    /// <summary>A stone or a drop of blood.</summary>
    struct Chip
    {
        public Vector2 Pos, Vel;

        /// <summary>Seconds since it flew off, and seconds that it lasts; a Life of 0 marks a free place.</summary>
        public float Age, Life;
        public Color Col;
        public int Size;
        public bool Blood;
    }

    /// <summary>The most chips, and the most flashes, at once.</summary>
    const int CHIPS = 240, FLASHES = 6;

    /// <summary>Gravity of the chips, in pixels per second squared.</summary>
    const float FALL = 260;

    /// <summary>Seconds of a flash.</summary>
    const float FLASH_TIME = 0.5f;

    static readonly Color[] STONE =
        [Color32.Of(0x46424A), Color32.Of(0x625E66), Color32.Of(0x848088), Color32.Of(0xAAA6AC)];
    static readonly Color[] BLOOD =
        [Color32.Of(0x961646), Color32.Of(0xCE2862), Color32.Of(0xF04A80), Color32.Of(0xFF8CB4)];

    readonly Chip[] chips = new Chip[CHIPS];

    /// <summary>Flashes with their radii; a Size of 0 marks a free place.</summary>
    readonly (Vector2 Pos, float Age, float Size)[] flashes = new (Vector2, float, float)[FLASHES];

    /// <summary>Indices that the next chip and the next flash take, even if an older one is still there.</summary>
    int chipNext, flashNext;

    static Painter P => Painter.I;

    /// <summary>Throws stones and drops of blood out of the den.</summary>
    /// <param name="slow">
    /// Least speed at which stones are thrown, in pixels per second; "fast" is the greatest. Blood is a little slower.
    /// </param>
    /// <param name="big">Share of chips that are two pixels wide instead of one.</param>
    public void Splash(Vector2 at, Vector2 dir, int stones, int drops, float slow, float fast, float big)
    {
        float way = Maths.Atan2(dir.Y, dir.X);
        for (int i = 0; i < stones + drops; i++)
        {
            bool blood = i >= stones;
            float turn = way + Vary(-1.1f, 1.1f), speed = Vary(slow, fast) * (blood ? 0.85f : 1);
            var colors = blood ? BLOOD : STONE;
            chips[chipNext] = new()
            {
                Pos = at + SharedRandom.InCircle * 2, Vel = new(Maths.Cos(turn) * speed, Maths.Sin(turn) * speed + Vary(10, 50)),
                Life = Vary(0.45f, 1.1f) * (blood ? 1.2f : 1), Col = colors[SharedRandom.Range(0, colors.Length)],
                Size = SharedRandom.Value < big ? 2 : 1, Blood = blood,
            };
            chipNext = (chipNext + 1) % CHIPS;
        }
    }

    /// <summary>Lights up the place where a rocket goes off.</summary>
    /// <param name="size">Radius of the glow in pixels.</param>
    public void Flash(Vector2 at, float size)
    {
        flashes[flashNext] = (at, 0, size);
        flashNext = (flashNext + 1) % FLASHES;
    }

    /// <summary>Moves and draws everything.</summary>
    /// <param name="ground">Height at which chips come to rest where no snow lies.</param>
    public void Tick(float dt, float ground)
    {
        for (int i = 0; i < CHIPS; i++)
            if (chips[i].Life > 0) TickChip(ref chips[i], dt, ground);
        for (int i = 0; i < FLASHES; i++)
            if (flashes[i].Size > 0) TickFlash(ref flashes[i], dt);
    }

    static void TickChip(ref Chip chip, float dt, float ground)
    {
        chip.Age += dt;
        if (chip.Age >= chip.Life)
        {
            chip.Life = 0;
            return;
        }
        chip.Vel.Y -= FALL * dt;
        var from = chip.Pos;
        chip.Pos += chip.Vel * dt;
        float floor = SnowCore.Landing(from, chip.Pos.X, ground);
        if (chip.Pos.Y < floor)
        {
            chip.Pos.Y = floor;
            chip.Vel = new(chip.Vel.X * 0.3f, 0);
        }
        float alpha = 1 - Maths.Clamp01((chip.Age / chip.Life - 0.6f) / 0.4f);
        var at = Maths.Round(chip.Pos);
        P?.Rect(at, new(chip.Size, chip.Size), chip.Col.WithAlpha(alpha), Entity.ORDER_SHOT - 6, unlit: chip.Blood);
    }

    static void TickFlash(ref (Vector2 Pos, float Age, float Size) flash, float dt)
    {
        flash.Age += dt;
        float k = 1 - flash.Age / FLASH_TIME;
        if (k <= 0)
        {
            flash.Size = 0;
            return;
        }
        P?.Glow(flash.Pos, flash.Size * (0.7f + 0.3f * k * k), new(1, 0.3f, 0.55f, 0.7f * k * k), Entity.ORDER_SHOT - 7);
        P?.Glow(flash.Pos, flash.Size * 0.35f, new(1, 0.85f, 0.92f, 0.6f * k * k), Entity.ORDER_SHOT - 7);
    }
}
