namespace Tarnwel;

/// <summary>A spring in the desert, where the caravan vanishes or comes out.</summary>
[NotSaved("оазис: место пишет караван (Caravan.Capture)")]
public sealed class Oasis : Entity
{
    const float LIVE_FPS = 8;

    bool started;

    /// <summary>Half the width of the spring's picture, and its height, in pixels; 0 without one.</summary>
    public float HalfW { get; private set; }
    public float Tall { get; private set; }

    public void Init(float x, string sheet)
    {
        X = Maths.Round(x);
        BackgroundSounds.Add(this, "oasis", "oasis_spring", () => (X - HalfW, X + HalfW));
        MakeSprite(Tex.Maybe(sheet) ?? [], ORDER_FOREST).Material = Pallor.Big;
        if (Frames > 0) (HalfW, Tall) = (Pictures[0].Rect.W / 2, Pictures[0].Rect.H);
    }

    /// <summary>Springs don't move in step. The phase isn't rolled in Init, where the random source is the planner's.</summary>
    protected override void OnFrame()
    {
        Animate(started ? Time.Delta : Vary(0, Frames / LIVE_FPS), LIVE_FPS);
        started = true;
    }
}
