namespace Tarnwel;

// The fan of emotes above the walker of a player who chooses one.
public sealed partial class CoopEmotes
{
    // All lengths are in world pixels.

    /// <summary>Side of an icon.</summary>
    const float ICON = 22;

    /// <summary>Size of a cell.</summary>
    const float CELL_W = 27, CELL_H = 31;

    /// <summary>Radius of the fan, and what the picked cell adds to it.</summary>
    const float CELL_ARC = 46, CELL_OUT = 8;

    /// <summary>Height of the fan's middle above the walker.</summary>
    const float FAN_ABOVE = 2;

    /// <summary>Height of a picked cell's upper corner above the fan's middle.</summary>
    const float FAN_H = CELL_ARC + CELL_OUT + CELL_H / 2;

    /// <summary>Degrees: the place of the first cell, and its distance from the last.</summary>
    const float FIRST_CELL = 170, CELL_SPAN = 160;

    /// <summary>Seconds in which the fan opens or shuts.</summary>
    const float FAN_OPEN = 0.3f;

    /// <summary>
    /// How much faster than the fan a cell comes out, and how far each lags behind the one before. With six emotes the last cell
    /// just gets out; more of them need less lag.
    /// </summary>
    const float CELL_HASTE = 1.8f, CELL_LAG = 0.14f;

    /// <summary>Rate per second at which the light follows the pick.</summary>
    const float GLIDE = 16;

    /// <summary>Values up to which a fan, a cell and its light aren't drawn.</summary>
    const float SHUT = 0.01f, CELL_UNSEEN = 0.02f, UNLIT = 0.01f;

    /// <summary>Opacity of an icon that isn't picked.</summary>
    const float UNPICKED = 0.45f;

    sealed class Fan
    {
        /// <summary>How far the fan is open, 0 to 1.</summary>
        public float Open;

        /// <summary>The pick as the light shows it, between cells too.</summary>
        public float Glide;

        /// <summary>Place of the picked cell on the screen.</summary>
        public Vector2 At;

        /// <summary>Key of the view in which the picked cell was last drawn in this frame; NO_VIEW if in none.</summary>
        public int View = NO_VIEW;

        /// <summary>Whether the player's controls hold the fan open, as UpdateFan last saw them.</summary>
        public bool WasOpen;

        /// <summary>Index of the emote that he has picked, as UpdateFan last saw it.</summary>
        public int PickWas;
    }

    /// <summary>Returns the shortest way around the fan, in cells.</summary>
    static float Around(float cells) => cells - Maths.Round(cells / Kinds.Length) * Kinds.Length;

    /// <summary>Colour that the player of a seat has chosen for his helmet and cabin.</summary>
    static Color GlassColor(int seat) => Seat.GLASS[Seat.All[seat].Glass];

    /// <summary>Opens or shuts a player's fan as his controls say, with its sounds.</summary>
    void UpdateFan(int seat)
    {
        var (fan, input) = (fans[seat], Seat.All[seat].Input);
        if (input.FanOpen && OwnFan(seat))
        {
            if (!fan.WasOpen) Sfx.Ui("coop_emote_open");
            else if (input.FanPick != fan.PickWas) Sfx.Ui("coop_emote_step");
        }
        (fan.WasOpen, fan.PickWas, fan.View) = (input.FanOpen, input.FanPick, NO_VIEW);
        fan.Open = Maths.Toward(fan.Open, input.FanOpen ? 1 : 0, Time.Delta / FAN_OPEN);
        fan.Glide = Maths.Repeat(fan.Glide + Ease.Approach(GLIDE * Time.Delta) * Around(input.FanPick - fan.Glide), Kinds.Length);
    }

    /// <summary>Draws the cells of a player's fan.</summary>
    void Cells(int seat, in View view)
    {
        if (Above(seat, view, FAN_ABOVE) is not { } anchor) return;
        var (fan, pool, scale) = (fans[seat], PoolOf(view), view.Scale);
        // In a view that is too low for the fan, the fan comes down until it fits.
        anchor.Y = Math.Min(anchor.Y, view.Top(anchor.X) - FAN_H * scale);
        var size = new Vector2(CELL_W, CELL_H) * scale;
        for (int i = 0; i < Kinds.Length; i++)
        {
            var way = Maths.Direction((FIRST_CELL - i * CELL_SPAN / (Kinds.Length - 1)) * Maths.TO_RADIANS) * scale;
            if (i == fan.PickWas) (fan.At, fan.View) = (anchor + way * (CELL_ARC + CELL_OUT), view.Key);
            float pop = Ease.OutBack(CELL_HASTE * fan.Open - CELL_LAG * i);
            if (pop <= CELL_UNSEEN) continue;

            float near = Math.Max(0, 1 - Math.Abs(Around(fan.Glide - i))), alpha = Math.Min(pop, 1);
            var at = anchor + way * pop * (CELL_ARC + CELL_OUT * near);
            pool.Put(cell, at, size, Color.White.WithAlpha(alpha));
            if (near > UNLIT) pool.Put(cellLit, at, size, GlassColor(seat).WithAlpha(alpha * near));
            pool.Put(icons[i], at, new(ICON * scale), Color.White.WithAlpha(alpha * Maths.Lerp(UNPICKED, 1, near)));
        }
    }
}
