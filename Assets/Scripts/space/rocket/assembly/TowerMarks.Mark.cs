namespace Tarnwel;

public partial class TowerMarks
{
    /// <summary>
    /// One lamp, and the light that runs along its girder: to the workshop with the empty drone, and back with the part.
    /// </summary>
    sealed class Mark
    {
        /// <summary>Seconds from one blink of a lamp to the next.</summary>
        const float BLINK = 1.3f;

        /// <summary>
        /// Shares of the time between two blinks: for which a lamp is lit, and by which it is ahead of the one before.
        /// </summary>
        const float BLINK_SHARE = 0.45f, BLINK_LEAD = 0.31f;

        /// <summary>A blinking lamp's alpha between its blinks and in them.</summary>
        const float DIM = 0.15f, BRIGHT = 0.9f;

        /// <summary>Alpha and size of a blinking lamp's halo; 1 is that of a lit lamp.</summary>
        const float BLINK_GLOW = 0.32f, SMALL_GLOW = 0.35f;

        /// <summary>The running light: pixels of its head and of its tail.</summary>
        const int STRIPE_LEN = 5, STRIPE_TAIL = 4;

        /// <summary>Alpha of the running light's head and of its tail.</summary>
        const float HEAD = 0.9f, TAIL = 0.4f;

        /// <summary>Pixels per second of the running light.</summary>
        const float STRIPE_V = 42;

        /// <summary>Seconds for which the running light pauses, and in which it turns round.</summary>
        const float STRIPE_GAP = 0.35f, STRIPE_TURN = 0.6f;

        /// <summary>Alpha up to which nothing is drawn.</summary>
        const float FAINT = 0.004f;

        /// <summary>How quickly the white core appears as a lamp gets brighter than a blink.</summary>
        const float HOT_GAIN = 3;

        public readonly SceneObject Root;

        /// <summary>How far the lamp burns steadily, has gone out, and shows its running light, 0 to 1.</summary>
        public float Lit, Out, StripeK;

        /// <summary>Whether the drone is on its way back with the part.</summary>
        public bool Back;

        readonly TowerMarks owner;
        readonly int index;

        /// <summary>The lamp's socket, its light, the light's white core, and its halo.</summary>
        readonly SpriteRenderer cap, light, hot, glow;

        /// <summary>The pixels of the running light, from its head on.</summary>
        readonly SpriteRenderer[] stripe = new SpriteRenderer[STRIPE_LEN + STRIPE_TAIL];

        /// <summary>
        /// The running light's head, in pixels from the girder's end at the workshop's side, and its direction: 1 away from the
        /// workshop, −1 towards it, between them while it turns round.
        /// </summary>
        float pos, dir;

        public Mark(TowerMarks owner, int index, Shapes shapes)
        {
            (this.owner, this.index, Root) = (owner, index, new("tower_mark" + index, owner.Object));
            var unlit = World.UnlitMaterial;
            SpriteRenderer Add(string name, Sprite sprite) => Root.AddSprite(name + index, unlit, 0, sprite, shown: false);

            cap = Root.AddSprite("tower_mark_cap" + index, World.LitMaterial, 0, Shapes.Socket(Root, Spot.Color), shown: false);
            (light, hot) = (Add("tower_mark_light", shapes.Lamp), Add("tower_mark_hot", shapes.Pixel));
            glow = Add("tower_mark_glow", shapes.Glow);
            OrbitView.Sky(glow.Object);
            for (int j = 0; j < stripe.Length; j++) stripe[j] = Add("tower_mark_stripe", shapes.Pixel);
        }

        Spot Spot => SPOTS[index];

        /// <param name="left">Whether the workshop stands to the left of the tower.</param>
        public void Draw(bool left, float dt)
        {
            var at = owner.At(left ? Spot.Left : Spot.Right, Spot.Row + 1);
            float lit = Ease.Smooth(Lit), on = 1 - Ease.Smooth(Out);
            float turn = Maths.Repeat(BLINK_LEAD * index + WorldTime.Now / BLINK, 1);
            float wave = turn < BLINK_SHARE ? Maths.Sin(turn * MathF.PI / BLINK_SHARE) : 0, pulse = wave * wave;
            float alpha = on * Maths.Lerp(Maths.Lerp(DIM, BRIGHT, pulse), 1, lit);
            Show(cap, at - Vector2.UnitY, Color.White, alpha: 1, above: 0);
            Show(light, at, Spot.Color, alpha, above: 1);
            Show(hot, at + Vector2.UnitY, Color.White, (alpha - BRIGHT) * HOT_GAIN, above: 2);
            Show(glow, at + Vector2.One, Spot.Color, on * Math.Max(lit, (1 - lit) * pulse * BLINK_GLOW), above: 0);
            glow.Object.Scale = new(Maths.Lerp(SMALL_GLOW, 1, lit));
            Run(left, dt);
        }

        /// <summary>Moves and draws the running light.</summary>
        void Run(bool left, float dt)
        {
            float first = Spot.Left + 2, last = Spot.Right - 1, span = last - first, way = Back ? 1 : -1;
            // Pixels of a whole run: along the girder, out at its end, and those that the light would cover in its pause.
            float lap = span + STRIPE_LEN + STRIPE_GAP * STRIPE_V;
            dir = StripeK > 0 ? Maths.Toward(dir, way, 2 * dt / STRIPE_TURN) : way;
            pos = StripeK > 0 ? Maths.Repeat(pos + dt * dir * STRIPE_V, lap) : Back ? 0 : lap;
            for (int j = 0; j < stripe.Length; j++)
            {
                float along = pos - dir * j, alpha = j < STRIPE_LEN ? HEAD : TAIL * (1 - (j - STRIPE_LEN) / (float)STRIPE_TAIL);
                if (along < 0 || along > span) alpha = 0;
                var at = owner.At(left ? first + along : last - along, Spot.StripeRow);
                Show(stripe[j], at, Spot.Color, alpha * Ease.Smooth(StripeK), above: 1);
            }
        }

        void Show(SpriteRenderer r, Vector2 at, Color color, float alpha, int above)
        {
            r.Enabled = alpha > FAINT;
            if (r.Enabled) (r.Object.Position, r.Color, r.Order) = (at, color.WithAlpha(Math.Min(alpha, 1)), owner.Order + above);
        }
    }
}
