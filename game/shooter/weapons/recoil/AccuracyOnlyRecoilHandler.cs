namespace Vantrel.Shooter;

/// <summary>Shots cost accuracy, and nothing moves.</summary>
public class AccuracyOnlyRecoilHandler : BaseRecoilHandlerBehaviour;
