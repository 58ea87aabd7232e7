namespace Tarnwel;

// Draws what hangs in the air and what grows along the ground, and places the planes of land behind it.
public partial class World
{
    /// <summary>Draws two small touches of the air: fog in the morning, and shooting stars.</summary>
    void Atmosphere(float delta)
    {
        if (!cam.Lives()) return;
        float half = ViewHalf;
        MorningFog.Draw(delta, half);
        ShootingStars.Draw(delta, half);
    }

    void UpdateLayers()
    {
        float half = ViewW / 2, x = ViewX;
        var second = Second2;
        bool two = second.Lives() && second.Enabled;
        float x2 = two ? second.Object.Position.X : float.NaN, half2 = two ? Math.Max(half, second.HalfWidth + VIEW_PAD / 2) : 0;
        // The ground that the developers' small windows show; null while they are closed.
        var spans = WatchSpans();
        long at = FrameProf.Mark();
        if (decor.Lives()) decor.Draw(x, half, x2, half2, spans);
        at = FrameProf.Sub("слои: украшения кромки", at);
        Water.DrawPlants(x, half, x2, half2, spans);
        at = FrameProf.Sub("слои: растения воды", at);
        PlaceLayers();
        FrameProf.Sub("слои: планы и задники", at);
    }
}
