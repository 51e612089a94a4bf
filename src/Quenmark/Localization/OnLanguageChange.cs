/*
 * Carries no language: listeners ask the controller, which has already switched.
 */
namespace Extensions.Localization;

public delegate void OnLanguageChange();
