namespace Bench;

/// <summary>What a frame took of the main thread's processor time, and what it was busy with.</summary>
/// <param name="IsStart">Before the camp is there.</param>
/// <param name="PauseMs">Real time in which all threads stood still for the garbage collector.</param>
/// <param name="Generation">The oldest one that was collected; -1 for none.</param>
/// <param name="Compiled">Methods that ran for the first time.</param>
/// <param name="Missing">Pictures that should have been seen.</param>
/// <param name="IsCovered">The curtain was closed.</param>
readonly record struct PlayedFrame(long Number, bool IsStart, string State, double StepMs, double DrawMs, double PauseMs, int Generation, int Compiled, int Missing, bool IsCovered)
{
    public double Ms => StepMs + DrawMs;

    public override string ToString() =>
        $"{Ms,6:0.0} ms in frame {Number,6} {State,-14} step {StepMs:0.0} draw {DrawMs:0.0} collection {(Generation < 0 ? "-" : $"{PauseMs:0.0} of generation {Generation}")} compiled {Compiled} missing {Missing}{(IsCovered ? " covered" : "")}";
}
