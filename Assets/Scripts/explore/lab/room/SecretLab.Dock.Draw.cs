using static Tarnwel.LabInsideData;

namespace Tarnwel;

public sealed partial class SecretLab
{
    // The planks' lamps, and under each place a diode and a scale of three marks, are painted dot by dot.
    sealed partial class Dock
    {
        /// <summary>Lamps of a plank, and the column in which they begin.</summary>
        const int LAMPS = 3, LAMP_X = 3;

        /// <summary>Columns from mark to mark on a scale.</summary>
        const int MARK_STEP = 3;

        /// <summary>
        /// Frame at which a plank that has lit up again begins to breathe. The strip has fewer frames, so this wraps around.
        /// </summary>
        const int BREATH_PEAK = 32;

        /// <summary>Pixels from the board's top down to its scales.</summary>
        const int SCALE_ROW = 8;

        /// <summary>Heights of the board's top, its diodes and its scales, where LabFittings in tools/art paints them.</summary>
        const int TOP_Y = DockY + 10, LED_Y = PLANK_Y - 1, SCALE_Y = TOP_Y - SCALE_ROW;

        /// <summary>Seconds for which a draining lamp is white-hot, and in which it then fades.</summary>
        const float FLASH_TIME = 0.08f, FADE_TIME = 0.15f;

        /// <summary>Seconds until a draining lamp drops its spark, and for which that falls.</summary>
        const float SPARK_AT = 0.05f, SPARK_TIME = 0.28f;

        /// <summary>Seconds until the mark of a draining lamp comes on, and in which it does.</summary>
        const float MARK_AT = 0.3f, MARK_TIME = 0.12f;

        /// <summary>Seconds for which a diode blinks, and in which a spark runs along the board.</summary>
        const float BLINK_TIME = 0.1f, CURRENT_TIME = 0.45f;

        /// <summary>The upper row of each lamp of a plank, from the plank's top.</summary>
        static readonly int[] LIGHT_ROWS = [3, 7, 11];

        static readonly Color GREY_HI = new Color32(110, 118, 138), GREY_LO = new Color32(58, 64, 82),
            RED_HI = new Color32(255, 120, 110), RED_LO = new Color32(245, 77, 78), HOT_HI = new Color32(255, 245, 235),
            HOT_LO = new Color32(255, 199, 191), LED_RED = new Color32(226, 52, 58), LED_HI = new Color32(255, 140, 120),
            LED_LO = new Color32(120, 30, 40), SPARK = new Color32(255, 220, 200), CURRENT = new Color32(255, 210, 190);

        /// <summary>Returns the colour of a pixel of a charged plank if it belongs to a lamp; else null.</summary>
        public static Color? LitLamp(int column, int fromTop) =>
            column is not (LAMP_X or LAMP_X + 1) ? null
            : LIGHT_ROWS.Contains(fromTop) ? column == LAMP_X ? RED_HI : RED_LO
            : LIGHT_ROWS.Contains(fromTop - 1) ? RED_LO : null;

        void Draw()
        {
            // Whether a plank is in at every place, and none is on its way in or out.
            bool done = Array.FindIndex(slots, 0, n, static slot => slot.S is < Cart.Draining or > Cart.Live) < 0;
            (Back.Sprite, Front.Sprite) = (Tex.Pick(dockBack, n - 1), Tex.Pick(done ? dockDone : dockFront, n - 1));
            Back.Color = Front.Color = lab.Tint;
            for (int k = 0; k < slots.Length; k++)
            {
                planks[k].Enabled = k < n && slots[k].S is >= Cart.Dropping and <= Cart.Popping;
                if (planks[k].Enabled) DrawPlace(k, slots[k]);
            }
        }

        void DrawPlace(int k, Slot slot)
        {
            var (state, t, liveFrom) = slot;
            float up = state switch { Cart.Dropping => InsertUp(t), Cart.Popping => InsertUp(CART_POP - t), _ => 0 };
            var corner = CartCorner(k, up);
            float breathing = Math.Max(WorldTime.Now - liveFrom, 0);
            planks[k].Sprite = state >= Cart.Live ? lab.Breathing(breathing, BREATH_PEAK) : lab.Breathing(seconds: 0, from: 0);
            (planks[k].Object.Position, planks[k].Color) = (corner + new Vector2(MemoryPlank.PW / 2, 0), lab.Tint);

            if (state is >= Cart.Waiting and <= Cart.Live) Led(corner.X);
            if (state == Cart.Waiting && t < CURRENT_TIME) Current(t);
            for (int i = 0; i < LAMPS; i++)
            {
                if (state == Cart.Draining) Drain(corner, i, t - CART_LOCK * i);
                else if (state < Cart.Live)
                    Lamp(corner, i, state switch { Cart.Dropping => 1, Cart.Filling => Ease.Smooth(t / CART_FILL), _ => 0 });
                // The marks of a plank on its way out fade one by one, the last one first.
                if (state > Cart.Draining) Mark(corner.X, i, state == Cart.Popping ? LAMPS * (1 - t / CART_POP) - i : 1);
            }
        }

        /// <summary>Draws a lamp that drains.</summary>
        /// <param name="t">Seconds since this lamp's turn came.</param>
        void Drain(Vector2 corner, int i, float t)
        {
            Lamp(corner, i, t < 0 ? 1 : t < FLASH_TIME ? 2 : 1 - (t - FLASH_TIME) / FADE_TIME);
            Mark(corner.X, i, Ease.Smooth((t - MARK_AT) / MARK_TIME));
            if (t is >= 0 and < BLINK_TIME) Led(corner.X);
            if (t is < SPARK_AT or >= SPARK_AT + SPARK_TIME) return;

            float from = LampY(corner, i) - 1, y = Maths.Round(Maths.Smooth(from, SCALE_Y, (t - SPARK_AT) / SPARK_TIME));
            if (y >= TOP_Y - 1) Px(corner.X + LAMP_X, y, SPARK);
            if (y >= TOP_Y - 2 && y < from) Px(corner.X + LAMP_X, y + 1, RED_HI);
        }

        static float LampY(Vector2 corner, int i) => corner.Y + MemoryPlank.PH - 1 - LIGHT_ROWS[i];

        /// <param name="level">Brightness: 0 is dark, 1 red, 2 white-hot.</param>
        void Lamp(Vector2 corner, int i, float level)
        {
            const float RIM_HEAT = 0.8f;
            float red = Maths.Clamp01(level), hot = Maths.Clamp01(level - 1);
            var rim = Color.Lerp(Color.Lerp(GREY_LO, RED_LO, red), HOT_LO, RIM_HEAT * hot);
            Square(corner.X + LAMP_X, LampY(corner, i), Color.Lerp(Color.Lerp(GREY_HI, RED_HI, red), HOT_HI, hot), rim, rim);
        }

        void Led(float left) => Square(left + LAMP_X, LED_Y, LED_HI, LED_RED, LED_LO);

        void Mark(float left, int i, float level)
        {
            if (level <= 0) return;
            Px(left + MARK_STEP * i, SCALE_Y, Color.Lerp(GREY_HI, LED_RED, Math.Min(level, 1)));
            Px(left + MARK_STEP * i + 1, SCALE_Y, Color.Lerp(GREY_LO, LED_LO, Math.Min(level, 1)));
        }

        /// <summary>Draws the spark that a drained plank sends along the whole board.</summary>
        void Current(float t)
        {
            float at = Maths.Round(DockLeft + 1 + Ease.Smooth(t / CURRENT_TIME) * (DockPitch * n + DockEnds - 2));
            Px(at, SCALE_Y, CURRENT);
            Px(at - 1, SCALE_Y, LED_RED);
        }

        /// <summary>Draws four dots, the light one at the upper left.</summary>
        void Square(float left, float top, Color light, Color side, Color shade)
        {
            Px(left, top, light);
            Px(left + 1, top, side);
            Px(left, top - 1, side);
            Px(left + 1, top - 1, shade);
        }

        void Px(float left, float y, Color c) =>
            Painter.I?.Rect(new(left, y), Vector2.One, c.WithAlpha(lab.seen), ORDER_BOARD + 3);
    }
}
