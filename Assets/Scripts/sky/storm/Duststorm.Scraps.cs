namespace Tarnwel;

// Junk that a strong storm carries off: some of it flies, some skips over the ground.
public partial class Duststorm
{
    const float SCRAP_GRAVITY = 90, SCRAP_FLOOR = 1;

    struct Scrap
    {
        public float X, Y, Base, Rise, Pace, Fps, Phase, Shown;
        public int View, Plan, Kind;
        public bool Skips, Flip;
    }

    readonly Scrap[] scraps = new Scrap[14];
    readonly Sprite[][] scrapArt = new Sprite[4][];

    void Scraps(float wind, float gust, float dust, float dt)
    {
        int wanted = dust > 0.5f ? Maths.RoundInt(28 * (dust - 0.5f)) : 0, way = Maths.Side(wind);
        for (int i = 0; i < scraps.Length; i++)
        {
            ref var scrap = ref scraps[i];
            if (scrap.Shown <= 0 && i < wanted)
            {
                int from = PickView();
                scrap = new() { View = from, X = AnyX(from, 80), Plan = SharedRandom.Range(3, 5) };
                Reroll(ref scrap);
            }
            if (!Fades(ref scrap.Shown, i < wanted, 1.5f, dt)) continue;
            var plan = PLANS[scrap.Plan];
            scrap.Phase += scrap.Fps * dt;
            scrap.X += plan.Speed * wind * scrap.Pace * gust * dt;
            if (scrap.Skips) Skip(ref scrap, Math.Abs(wind), dt);
            else scrap.Y = scrap.Base + 2 * Maths.Sin(2.2f * WorldTime.Now + 0.3f * scrap.Phase);

            var view = frames[scrap.View = Anchor(scrap.View)];
            float ahead = way * (scrap.X - view.X), edge = view.Z + 80;
            if (ahead > edge || ahead < -200 - edge)
            {
                scrap.X = view.X - way * (edge + SharedRandom.Range(0f, 200f));
                Reroll(ref scrap);
            }
            Show(Picture(scrapArt[scrap.Kind], scrap.Phase), new(scrap.X, scrap.Y), plan.Order, Color.White.WithAlpha(scrap.Shown), scrap.Flip);
        }
    }

    static void Skip(ref Scrap scrap, float wind, float dt)
    {
        scrap.Rise -= SCRAP_GRAVITY * dt;
        scrap.Y += scrap.Rise * dt;
        if (scrap.Rise >= 0 || scrap.Y > SCRAP_FLOOR) return;
        scrap.Y = SCRAP_FLOOR;
        scrap.Rise = (0.4f + 0.6f * wind) * SharedRandom.Range(12f, 30f) - 0.55f * scrap.Rise;
    }

    static void Reroll(ref Scrap scrap)
    {
        (scrap.Kind, scrap.Fps, scrap.Phase) = (SharedRandom.Range(0, 4), SharedRandom.Range(10f, 16f), SharedRandom.Range(0f, 8f));
        (scrap.Pace, scrap.Flip) = (SharedRandom.Range(0.85f, 1.15f), SharedRandom.Value < 0.5f);
        scrap.Skips = SharedRandom.Value < 0.3f;
        float high = SharedRandom.Value;
        scrap.Y = scrap.Base = scrap.Skips ? 4 + 21 * high : 4 + 66 * high * high;
        scrap.Rise = scrap.Skips ? SharedRandom.Range(0f, 20f) : 0;
    }
}
