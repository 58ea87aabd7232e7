/*
 * Wakes a sleeping oracle for show, and remembers it so that dropping the preview puts only that
 * one back to sleep.
 */
namespace Tarnwel;

// The planner's screen shows the sand oracle risen.
public partial class World
{
    bool oraclePreview;

    public void ShowOraclePreview()
    {
        if (!sandOracle.Lives() || sandOracle.State != SandOracle.Phase.Asleep) return;
        sandOracle.SetAwake(WorldTime.Now);
        oraclePreview = true;
    }

    public void DropOraclePreview()
    {
        // An oracle that the preview didn't wake stays as it is.
        if (oraclePreview && sandOracle.Lives()) sandOracle.SetAsleep();
        oraclePreview = false;
    }
}
