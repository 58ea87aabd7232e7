namespace Tarnwel;

// Outlines swim away from the chosen plate, to the sides whose arrow keys would do something.
public sealed partial class ReleaseMenu
{
    /// <summary>Outlines to each side.</summary>
    const int TRAIL = 10;

    /// <summary>Bits for the sides to which outlines swim. A bit's number (0, 1, 2) is the side's index in Item.TrailK.</summary>
    const int LEFT = 1, RIGHT = 2, UP = 4;

    /// <summary>Menu pixels from outline to outline, and the opacity of the first.</summary>
    const float TRAIL_STEP = 1, TRAIL_ALPHA = 0.38f;

    /// <summary>Height of the outlines' wave in menu pixels, and its speed in radians per second.</summary>
    const float TRAIL_AMP = 0.9f, TRAIL_SPEED = 3;

    /// <summary>Speed at which a trail appears and disappears, as shares per second.</summary>
    const float TRAIL_IN = 1, TRAIL_OUT = 1;

    /// <summary>The item that was chosen in the last frame.</summary>
    Item trailOwner;

    /// <summary>Shows the chosen item's trails: at once when it is chosen, and fading when its sides change. No other has any.</summary>
    void Trails(List<Item> items, int sel)
    {
        for (int i = 0; i < items.Count; i++)
        {
            var item = items[i];
            int sides = i == sel ? TrailSides(item) : 0;
            for (int side = 0; side < item.Trail.Length / TRAIL; side++)
            {
                float goal = sides >> side & 1, speed = goal > item.TrailK[side] ? TRAIL_IN : TRAIL_OUT;
                bool glides = i == sel && item == trailOwner;
                item.TrailK[side] = glides ? Maths.Toward(item.TrailK[side], goal, speed * Time.RealDelta) : goal;
                PaintTrail(item, side);
            }
        }
        trailOwner = sel >= 0 && sel < items.Count ? items[sel] : null;
    }

    void PaintTrail(Item item, int side)
    {
        float seen = Ease.Smooth(item.TrailK[side]);
        for (int j = 0; j < TRAIL; j++)
        {
            var image = item.Trail[side * TRAIL + j];
            image.Enabled = seen > 0.001f;
            if (!image.Enabled) continue;
            float far = j + 1, share = far / TRAIL, away = TRAIL_STEP * seen * far * px;
            float wave = share * TRAIL_AMP * Maths.Sin(TRAIL_SPEED * (float)Time.RealNow - 0.55f * far) * px;
            image.Box.Size = new(item.Size.W * px, item.Size.H * px);
            image.Box.Place = side switch { 0 => new(-away, -wave), 1 => new(away, -wave), _ => new(wave, away) };
            image.Color = ACCENT.WithAlpha(seen * (TRAIL_ALPHA * Maths.Pow(1 - share, 1.2f) + 0.03f));
        }
    }

    /// <summary>Returns the sides, as bits, whose arrow keys do something.</summary>
    int TrailSides(Item item) => item.Kind switch
    {
        Kind.Screen => ReleaseMode.Full ? LEFT : RIGHT,
        Kind.VSync => ReleaseMode.VSync ? LEFT : RIGHT,
        Kind.Sound or Kind.Music => FreeSides(Level(item), SQUARES),
        Kind.Difficulty => FreeSides(ReleaseMode.Difficulty, most: 2),
        Kind.Scale => FreeSides(ReleaseMode.Scale, ReleaseMode.SCALE_STEPS - 1),
        Kind.Back => LEFT,
        Kind.CoopTop or Kind.CoopBottom or Kind.CoopHere or Kind.CoopNet => CoopSides(item),
        Kind.Slot => SlotSides(item),
        _ => RIGHT,
    };

    /// <summary>The sides, as bits, to which a value from 0 to most can still move.</summary>
    static int FreeSides(int value, int most) => (value > 0 ? LEFT : 0) | (value < most ? RIGHT : 0);
}
