namespace Tarnwel;

/// <summary>A war machine as the body of a player inside it. Blows at players do nothing to it.</summary>
public abstract class MachinePilot : PlayerBody
{
    /// <summary>False: this property is only true for walkers.</summary>
    public override bool Machine => false;

    public override bool Exposed => false;
    public override bool SecretGuest => false;
    public override bool InCutscene => false;
    public override Rect? Body => null;

    public override bool HitByEnemy(float grams) => false;
    public override bool Lashed(float grams, float fromX, float knock) => false;
    public override void Knock(float vx) { }
}
