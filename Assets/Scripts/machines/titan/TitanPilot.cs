/*
 * Stands in for a player's body with fixed answers: the overrides for blows ignore their arguments
 * and change no state, so none of them hurts or moves this body.
 */
namespace Tarnwel;

/// <summary>The titan as a player's body. What hits it hits the titan.</summary>
[NotSaved("пилот Титана: пишется в записи Титана (TitanSave.pilot)")]
public sealed partial class TitanPilot : PlayerBody
{
    public override float TopSpeed => 80;
    [Unbuilt] public override bool IsWhole => false;
    public override bool Machine => false;
    public override bool Exposed => false;
    public override bool SecretGuest => false;
    public override bool InCutscene => false;
    /// <summary>
    /// Null, not an empty rectangle: callers must check before reading its edges.
    /// </summary>
    public override Rect? Body => null;

    public override bool HitByEnemy(float grams) => false;
    public override void Shaken(float grams) { }
    public override bool Lashed(float grams, float fromX, float knock) => false;
    /// <summary>
    /// The speed is dropped, so a knock of any size leaves it in place.
    /// </summary>
    public override void Knock(float vx) { }
}
