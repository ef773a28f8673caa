namespace Vantrel.Shooter;

/// <summary>Asks before something that cannot be undone.</summary>
public sealed class ConfirmationPopup : QuestionPopup<ConfirmationPopup>;
